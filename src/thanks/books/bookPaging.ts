import { clampPageIndex } from './thanksBooks';

/** Before the first page. */
export const THANKS_BOOK_COVER_POSITION = 0;

/** The pages with their cover; a book without pages has none either. */
export const bookPositionCount = (pages: number): number => (pages > 0 ? pages + 1 : 0);

export type BookTurn = { kind: 'turn'; to: number } | { kind: 'end' };

export const decideBookTurn = ({ from, total }: { from: number; total: number }): BookTurn =>
  from + 1 < total ? { kind: 'turn', to: from + 1 } : { kind: 'end' };

/** A book may have lost pages since. */
export const clampBookPosition = ({ requested, total }: { requested: number; total: number }): number =>
  clampPageIndex(requested, total);
