import type { mail as english } from '../en/mail';
import type { Translation } from '../Texts';

export const mail: Translation<typeof english> = {
  'room.mail.title': '편지',
  'room.mail.open': '우편함 열기',
  'room.mail.news': '새 편지 읽기',
  'room.mail.unread': '새 편지',
  'room.mail.empty': '편지는 여기로 와요.',
  'room.mail.back': '모든 편지',
  'room.mail.delete': '삭제',
  'room.mail.close': '우편함 닫기',
};
