import type { mail as english } from '../en/mail';
import type { Translation } from '../Texts';

export const mail: Translation<typeof english> = {
  'room.mail.title': 'Briefe',
  'room.mail.open': 'Briefkasten öffnen',
  'room.mail.news': 'Den neuen Brief lesen',
  'room.mail.unread': 'neu',
  'room.mail.empty': 'Hier landen Briefe an dich.',
  'room.mail.back': 'Alle Briefe',
  'room.mail.delete': 'Löschen',
  'room.mail.close': 'Briefkasten schließen',
};
