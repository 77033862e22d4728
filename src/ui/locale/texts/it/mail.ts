import type { mail as english } from '../en/mail';
import type { Translation } from '../Texts';

export const mail: Translation<typeof english> = {
  'room.mail.title': 'Lettere',
  'room.mail.open': 'Apri la cassetta delle lettere',
  'room.mail.news': 'Leggi la nuova lettera',
  'room.mail.unread': 'nuova',
  'room.mail.empty': 'Le lettere per te arrivano qui.',
  'room.mail.back': 'Tutte le lettere',
  'room.mail.delete': 'Elimina',
  'room.mail.close': 'Chiudi la cassetta delle lettere',
};
