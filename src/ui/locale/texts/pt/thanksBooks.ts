import type { thanksBooks as english } from '../en/thanksBooks';
import type { Translation } from '../Texts';

export const thanksBooks: Translation<typeof english> = {
  'thanks.libraryThisMonth': 'Este mês',
  'thanks.libraryEarlier': 'Livros anteriores',
  'thanks.libraryInvite': 'Seu próximo bilhete começa o livro deste mês.',
  'thanks.bookCover': 'Capa',
  'thanks.exportSummary': 'Seu PDF',
  'thanks.exportDetails': '%{notes} · %{pages}',
  'thanks.exportPageCount': { one: '%{count} página', other: '%{count} páginas' },
  'thanks.exportMonths': 'Meses reunidos',
  'thanks.exportPurpose': 'Para imprimir, guardar ou dar de presente',
  'thanks.exportShare': 'Compartilhar o PDF',
  'thanks.exportLook': 'Olhar por dentro',
  'thanks.exportFailed': 'O PDF não deu certo. Tente de novo.',
};
