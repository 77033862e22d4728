import type { kit as english } from '../en/kit';
import type { Translation } from '../Texts';

export const kit: Translation<typeof english> = {
  cancel: 'Annuler',
  confirm: 'Confirmer',
  ok: 'OK',
  done: 'Terminé',
  close: 'Fermer',
  error: 'Ça n’a pas marché',
  loading: 'Un instant…',
  today: 'Aujourd’hui',
  edit: 'Modifier',
  search: 'Rechercher',
  clear: 'Effacer',
  next: 'Suivant',
  skip: 'Passer',
  continue: 'Continuer',
  'languageRestart.title': 'Redémarrer Nollo ?',
  'languageRestart.description':
    'Cette langue se lit dans l’autre sens. L’appli redémarre pour retourner ses pages.',
  'languageRestart.confirm': 'Redémarrer',
  'languageRestart.manualRestart': 'Ferme l’appli et rouvre-la pour finir.',
};
