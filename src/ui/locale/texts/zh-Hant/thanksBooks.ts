import type { thanksBooks as english } from '../en/thanksBooks';
import type { Translation } from '../Texts';

export const thanksBooks: Translation<typeof english> = {
  'thanks.libraryThisMonth': '這個月',
  'thanks.libraryEarlier': '以前的書',
  'thanks.libraryInvite': '下一張紙條，就是這個月新書的開頭。',
  'thanks.bookCover': '封面',
  'thanks.exportSummary': '你的 PDF',
  'thanks.exportDetails': '%{notes} · %{pages}',
  'thanks.exportPageCount': '%{count} 頁',
  'thanks.exportMonths': '收錄的月份',
  'thanks.exportPurpose': '列印、珍藏，或是送人',
  'thanks.exportShare': '分享 PDF',
  'thanks.exportLook': '看看裡面',
  'thanks.exportFailed': 'PDF 沒做成，請再試一次。',
};
