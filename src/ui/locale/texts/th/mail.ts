import type { mail as english } from '../en/mail';
import type { Translation } from '../Texts';

export const mail: Translation<typeof english> = {
  'room.mail.title': 'จดหมาย',
  'room.mail.open': 'เปิดตู้จดหมาย',
  'room.mail.news': 'อ่านจดหมายใหม่',
  'room.mail.unread': 'ใหม่',
  'room.mail.empty': 'จดหมายถึงคุณจะมาอยู่ที่นี่',
  'room.mail.back': 'จดหมายทั้งหมด',
  'room.mail.delete': 'ลบ',
  'room.mail.close': 'ปิดตู้จดหมาย',
};
