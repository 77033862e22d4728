import type { Navigation } from '@/app/navigation/routes';

type OpenTreasureBook = (navigation: Pick<Navigation, 'navigate'>, source: 'toast' | 'library_shelf') => void;

// TODO: the book; until then nothing leads there.
export const openTreasureBook: OpenTreasureBook | null = null;
