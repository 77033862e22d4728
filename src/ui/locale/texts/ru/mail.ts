import type { mail as english } from '../en/mail';
import type { Translation } from '../Texts';

export const mail: Translation<typeof english> = {
  'room.mail.title': 'Письма',
  'room.mail.open': 'Открыть почтовый ящик',
  'room.mail.news': 'Прочитать новое письмо',
  'room.mail.unread': 'новое',
  'room.mail.empty': 'Сюда приходят письма для тебя.',
  'room.mail.back': 'Все письма',
  'room.mail.delete': 'Удалить',
  'room.mail.close': 'Закрыть почтовый ящик',
};
