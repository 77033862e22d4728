import type { thanksBooks as english } from '../en/thanksBooks';
import type { Translation } from '../Texts';

export const thanksBooks: Translation<typeof english> = {
  'thanks.libraryThisMonth': '이번 달',
  'thanks.libraryEarlier': '지난 책',
  'thanks.libraryInvite': '다음 쪽지로 이번 달 책이 시작돼요.',
  'thanks.bookCover': '표지',
  'thanks.exportSummary': '나의 PDF',
  'thanks.exportDetails': '%{notes} · %{pages}',
  'thanks.exportPageCount': '%{count}쪽',
  'thanks.exportMonths': '담긴 달',
  'thanks.exportPurpose': '인쇄하거나 간직하거나 선물해요',
  'thanks.exportShare': 'PDF 공유',
  'thanks.exportLook': '들여다보기',
  'thanks.exportFailed': 'PDF를 만들지 못했어요. 다시 시도해 주세요.',
};
