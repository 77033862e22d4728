import type { thanksBooks as english } from '../en/thanksBooks';
import type { Translation } from '../Texts';

export const thanksBooks: Translation<typeof english> = {
  'thanks.libraryThisMonth': '今月',
  'thanks.libraryEarlier': 'これまでの本',
  'thanks.libraryInvite': '次のメモから、今月の本が始まります。',
  'thanks.bookCover': '表紙',
  'thanks.exportSummary': 'PDF',
  'thanks.exportDetails': '%{notes} · %{pages}',
  'thanks.exportPageCount': '%{count}ページ',
  'thanks.exportMonths': '収録した月',
  'thanks.exportPurpose': '印刷にも、保存にも、贈りものにも',
  'thanks.exportShare': 'PDFを共有',
  'thanks.exportLook': '中を見る',
  'thanks.exportFailed': 'PDFを作れませんでした。もう一度お試しください。',
};
