import type { mail as english } from '../en/mail';
import type { Translation } from '../Texts';

export const mail: Translation<typeof english> = {
  'room.mail.title': 'Cartas',
  'room.mail.open': 'Abrir a caixa de correio',
  'room.mail.news': 'Ler a carta nova',
  'room.mail.unread': 'nova',
  'room.mail.empty': 'As cartas para você chegam aqui.',
  'room.mail.back': 'Todas as cartas',
  'room.mail.delete': 'Excluir',
  'room.mail.close': 'Fechar a caixa de correio',
};
