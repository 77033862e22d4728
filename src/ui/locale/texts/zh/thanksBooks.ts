import type { thanksBooks as english } from '../en/thanksBooks';
import type { Translation } from '../Texts';

export const thanksBooks: Translation<typeof english> = {
  'thanks.libraryThisMonth': '这个月',
  'thanks.libraryEarlier': '以前的书',
  'thanks.libraryInvite': '下一张纸条，就是这个月新书的开头。',
  'thanks.bookCover': '封面',
  'thanks.exportSummary': '你的 PDF',
  'thanks.exportDetails': '%{notes} · %{pages}',
  'thanks.exportPageCount': '%{count} 页',
  'thanks.exportMonths': '收录的月份',
  'thanks.exportPurpose': '打印、珍藏，或者送人',
  'thanks.exportShare': '分享 PDF',
  'thanks.exportLook': '看看里面',
  'thanks.exportFailed': 'PDF 没做成，请再试一次。',
};
