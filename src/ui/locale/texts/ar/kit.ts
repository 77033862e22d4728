import type { kit as english } from '../en/kit';
import type { Translation } from '../Texts';

export const kit: Translation<typeof english> = {
  cancel: 'إلغاء',
  confirm: 'تأكيد',
  ok: 'حسنًا',
  done: 'تم',
  close: 'إغلاق',
  error: 'لم ينجح ذلك',
  loading: 'لحظة…',
  today: 'اليوم',
  edit: 'تعديل',
  search: 'بحث',
  clear: 'مسح',
  next: 'التالي',
  skip: 'تخطي',
  continue: 'متابعة',
  'languageRestart.title': 'إعادة تشغيل نولو؟',
  'languageRestart.description': 'تُقرأ هذه اللغة في الاتجاه الآخر. يُعاد تشغيل التطبيق ليقلب صفحاته.',
  'languageRestart.confirm': 'إعادة التشغيل',
  'languageRestart.manualRestart': 'يكتمل التغيير بعد إغلاق التطبيق وفتحه من جديد.',
};
