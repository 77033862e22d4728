import type { mail as english } from '../en/mail';
import type { Translation } from '../Texts';

export const mail: Translation<typeof english> = {
  'room.mail.title': '信件',
  'room.mail.open': '打開信箱',
  'room.mail.news': '讀新來的信',
  'room.mail.unread': '新',
  'room.mail.empty': '寫給你的信會來這裡。',
  'room.mail.back': '全部信件',
  'room.mail.delete': '刪除',
  'room.mail.close': '關上信箱',
};
