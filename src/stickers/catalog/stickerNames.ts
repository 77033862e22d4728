import type { Language } from '@/ui/locale/languages';
import type { stickerbook } from '@/ui/locale/texts/en/stickerbook';
import type { Translation } from '@/ui/locale/texts/Texts';

type Book = Translation<typeof stickerbook>;
type ById = Readonly<Record<number, string>>;

/** A language joins with a file of its own. */
const loaders: Partial<Record<Language, () => Promise<Book>>> = {
  en: async () => (await import('@/ui/locale/texts/en/stickerbook')).stickerbook,
};
const books = new Map<string, Book>();

/** Names are read with the catalog: the app starts without them. */
export async function loadStickerNames(language: Language): Promise<void> {
  const load = async (code: Language) => {
    const book = books.has(code) ? undefined : await loaders[code]?.();
    if (book) books.set(code, book);
  };
  await Promise.all([load('en'), load(language)]);
}

const namesIn = (locale: string): ById => books.get(locale)?.['stickers.names'] ?? {};

/** In English where the language has no name. */
export const getStickerName = (id: number, locale: string): string | undefined =>
  namesIn(locale)[id] ?? namesIn('en')[id];

export const getAllStickerNames = (locale: string): Record<number, string> => ({
  ...namesIn('en'),
  ...namesIn(locale),
});

/** The English words that find a sticker. */
export function getStickerTags(id: number): string[] {
  const words: ById = books.get('en')?.['stickers.words'] ?? {};
  return words[id]?.split(', ') ?? [];
}
