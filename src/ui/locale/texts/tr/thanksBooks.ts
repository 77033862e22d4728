import type { thanksBooks as english } from '../en/thanksBooks';
import type { Translation } from '../Texts';

export const thanksBooks: Translation<typeof english> = {
  'thanks.libraryThisMonth': 'Bu ay',
  'thanks.libraryEarlier': 'Önceki kitaplar',
  'thanks.libraryInvite': 'Sıradaki notun bu ayın kitabını başlatır.',
  'thanks.bookCover': 'Kapak',
  'thanks.exportSummary': 'PDF’in',
  'thanks.exportDetails': '%{notes} · %{pages}',
  'thanks.exportPageCount': { one: '%{count} sayfa', other: '%{count} sayfa' },
  'thanks.exportMonths': 'İçindeki aylar',
  'thanks.exportPurpose': 'Yazdırmak, saklamak ya da hediye etmek için',
  'thanks.exportShare': 'PDF’i paylaş',
  'thanks.exportLook': 'İçine bak',
  'thanks.exportFailed': 'PDF hazırlanamadı. Tekrar dene.',
};
