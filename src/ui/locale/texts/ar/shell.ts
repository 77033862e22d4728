import type { shell as english } from '../en/shell';
import type { Translation } from '../Texts';

export const shell: Translation<typeof english> = {
  'inAppUpdate.updateRequired': 'نسخة جديدة جاهزة',
  'inAppUpdate.updateMessage': 'تكفي دقيقة واحدة، وتدويناتك تبقى في مكانها.',
  'inAppUpdate.updateNow': 'تحديث',
  'inAppUpdate.later': 'ليس الآن',
  'inAppUpdate.continueAnyway': 'المتابعة من دونها',
  'tabs.room': 'الغرفة',
  'tabs.journals': 'اليوميات',
  'tabs.folders': 'المجلدات',
  'tabs.thanks': 'الامتنان',
  'tabs.write': 'كتابة تدوينة',
  'tabs.stickers': 'الملصقات',
  'tabs.aboutMe': 'عنّي',
  'tabs.settings': 'الإعدادات',
  'openElsewhere.title': 'مفتوحة في علامة تبويب أخرى',
  'openElsewhere.body': 'تُفتح يومياتك في علامة تبويب واحدة فقط. ما كُتب هناك محفوظ.',
  'openElsewhere.action': 'الفتح هنا',
  'launchFailed.title': 'لم تُفتح يومياتك',
  'launchFailed.body': 'ما كُتب ما زال موجودًا. إن امتلأت مساحة التخزين فيمكن إخلاء بعضها ثم إعادة المحاولة.',
  'launchFailed.action': 'إعادة المحاولة',
  'drawer.open': 'القائمة',
  'drawer.close': 'إغلاق القائمة',
  'drawer.share': 'مشاركة نولو',
};
