import type { kit as english } from '../en/kit';
import type { Translation } from '../Texts';

export const kit: Translation<typeof english> = {
  cancel: 'Abbrechen',
  confirm: 'Bestätigen',
  ok: 'OK',
  done: 'Fertig',
  close: 'Schließen',
  error: 'Das hat nicht geklappt',
  loading: 'Einen Moment…',
  today: 'Heute',
  edit: 'Bearbeiten',
  search: 'Suchen',
  clear: 'Leeren',
  next: 'Weiter',
  skip: 'Überspringen',
  continue: 'Weiter',
  'languageRestart.title': 'Nollo neu starten?',
  'languageRestart.description':
    'Diese Sprache liest sich andersherum. Beim Neustart dreht die App ihre Seiten um.',
  'languageRestart.confirm': 'Neu starten',
  'languageRestart.manualRestart': 'Schließ die App und öffne sie wieder, dann ist alles fertig.',
};
