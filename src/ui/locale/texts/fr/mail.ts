import type { mail as english } from '../en/mail';
import type { Translation } from '../Texts';

export const mail: Translation<typeof english> = {
  'room.mail.title': 'Lettres',
  'room.mail.open': 'Ouvrir la boîte aux lettres',
  'room.mail.news': 'Lire la nouvelle lettre',
  'room.mail.unread': 'nouvelle',
  'room.mail.empty': 'Les lettres pour toi arrivent ici.',
  'room.mail.back': 'Toutes les lettres',
  'room.mail.delete': 'Supprimer',
  'room.mail.close': 'Fermer la boîte aux lettres',
};
