import type { thanksBooks as english } from '../en/thanksBooks';
import type { Translation } from '../Texts';

export const thanksBooks: Translation<typeof english> = {
  'thanks.libraryThisMonth': 'Este mes',
  'thanks.libraryEarlier': 'Libros anteriores',
  'thanks.libraryInvite': 'Tu próxima nota empieza el libro de este mes.',
  'thanks.bookCover': 'Portada',
  'thanks.exportSummary': 'Tu PDF',
  'thanks.exportDetails': '%{notes} · %{pages}',
  'thanks.exportPageCount': { one: '%{count} página', other: '%{count} páginas' },
  'thanks.exportMonths': 'Meses incluidos',
  'thanks.exportPurpose': 'Para imprimir, guardar o regalar',
  'thanks.exportShare': 'Compartir el PDF',
  'thanks.exportLook': 'Mirar dentro',
  'thanks.exportFailed': 'No se pudo crear el PDF. Inténtalo de nuevo.',
};
