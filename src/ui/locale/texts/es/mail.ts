import type { mail as english } from '../en/mail';
import type { Translation } from '../Texts';

export const mail: Translation<typeof english> = {
  'room.mail.title': 'Cartas',
  'room.mail.open': 'Abrir el buzón',
  'room.mail.news': 'Leer la carta nueva',
  'room.mail.unread': 'nueva',
  'room.mail.empty': 'Aquí llegan las cartas para ti.',
  'room.mail.back': 'Todas las cartas',
  'room.mail.delete': 'Eliminar',
  'room.mail.close': 'Cerrar el buzón',
};
