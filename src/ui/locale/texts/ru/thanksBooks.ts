import type { thanksBooks as english } from '../en/thanksBooks';
import type { Translation } from '../Texts';

export const thanksBooks: Translation<typeof english> = {
  'thanks.libraryThisMonth': 'Этот месяц',
  'thanks.libraryEarlier': 'Прежние книги',
  'thanks.libraryInvite': 'Следующая благодарность начнёт книгу этого месяца.',
  'thanks.bookCover': 'Обложка',
  'thanks.exportSummary': 'Твой PDF',
  'thanks.exportDetails': '%{notes} · %{pages}',
  'thanks.exportPageCount': {
    one: '%{count} страница',
    few: '%{count} страницы',
    many: '%{count} страниц',
    other: '%{count} страницы',
  },
  'thanks.exportMonths': 'Месяцы в книге',
  'thanks.exportPurpose': 'Чтобы напечатать, сохранить или подарить',
  'thanks.exportShare': 'Поделиться PDF',
  'thanks.exportLook': 'Заглянуть внутрь',
  'thanks.exportFailed': 'PDF не получился. Попробуй ещё раз.',
};
