import type { mail as english } from '../en/mail';
import type { Translation } from '../Texts';

export const mail: Translation<typeof english> = {
  'room.mail.title': '手紙',
  'room.mail.open': '郵便受けを開ける',
  'room.mail.news': '新しい手紙を読む',
  'room.mail.unread': '未読',
  'room.mail.empty': 'ここに手紙が届きます。',
  'room.mail.back': 'すべての手紙',
  'room.mail.delete': '削除',
  'room.mail.close': '郵便受けを閉じる',
};
