import type { mail as english } from '../en/mail';
import type { Translation } from '../Texts';

export const mail: Translation<typeof english> = {
  'room.mail.title': 'Mektuplar',
  'room.mail.open': 'Posta kutusunu aç',
  'room.mail.news': 'Yeni mektubu oku',
  'room.mail.unread': 'yeni',
  'room.mail.empty': 'Sana gelen mektuplar burada.',
  'room.mail.back': 'Bütün mektuplar',
  'room.mail.delete': 'Sil',
  'room.mail.close': 'Posta kutusunu kapat',
};
