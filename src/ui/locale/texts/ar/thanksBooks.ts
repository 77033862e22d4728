import type { thanksBooks as english } from '../en/thanksBooks';
import type { Translation } from '../Texts';

export const thanksBooks: Translation<typeof english> = {
  'thanks.libraryThisMonth': 'هذا الشهر',
  'thanks.libraryEarlier': 'كتب سابقة',
  'thanks.libraryInvite': 'بالورقة القادمة يبدأ كتاب هذا الشهر.',
  'thanks.bookCover': 'الغلاف',
  'thanks.exportSummary': 'ملف PDF',
  'thanks.exportDetails': '%{notes} · %{pages}',
  'thanks.exportPageCount': {
    zero: 'لا صفحات',
    one: 'صفحة واحدة',
    two: 'صفحتان',
    few: '%{count} صفحات',
    many: '%{count} صفحة',
    other: '%{count} صفحة',
  },
  'thanks.exportMonths': 'الشهور فيه',
  'thanks.exportPurpose': 'للطباعة أو الحفظ أو الإهداء',
  'thanks.exportShare': 'مشاركة ملف PDF',
  'thanks.exportLook': 'نظرة إلى الداخل',
  'thanks.exportFailed': 'تعذّر إعداد ملف PDF. يمكنك المحاولة مجددًا.',
};
