import type { kit as english } from '../en/kit';
import type { Translation } from '../Texts';

export const kit: Translation<typeof english> = {
  cancel: 'Annulla',
  confirm: 'Conferma',
  ok: 'OK',
  done: 'Fine',
  close: 'Chiudi',
  error: 'Non ha funzionato',
  loading: 'Un momento…',
  today: 'Oggi',
  edit: 'Modifica',
  search: 'Cerca',
  clear: 'Cancella',
  next: 'Avanti',
  skip: 'Salta',
  continue: 'Continua',
  'languageRestart.title': 'Riavviare Nollo?',
  'languageRestart.description':
    'Questa lingua si legge nell’altro senso. L’app si riavvia per girare le sue pagine.',
  'languageRestart.confirm': 'Riavvia',
  'languageRestart.manualRestart': 'Chiudi l’app e riaprila per finire.',
};
