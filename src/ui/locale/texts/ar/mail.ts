import type { mail as english } from '../en/mail';
import type { Translation } from '../Texts';

export const mail: Translation<typeof english> = {
  'room.mail.title': 'الرسائل',
  'room.mail.open': 'فتح صندوق البريد',
  'room.mail.news': 'قراءة الرسالة الجديدة',
  'room.mail.unread': 'جديدة',
  'room.mail.empty': 'هنا تصل رسائلك.',
  'room.mail.back': 'كل الرسائل',
  'room.mail.delete': 'حذف',
  'room.mail.close': 'إغلاق صندوق البريد',
};
