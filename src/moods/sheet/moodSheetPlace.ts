import type { Rect, Size } from '@/data/items/types';

export const POINTER = { width: 14, height: 9 };

const MARGIN = 16;
const WIDEST = 360;
/** The pointer keeps off the card's round corners. */
const POINTER_MARGIN = 40;

/** The card's place in the window, under the pill or, without one, below the status bar. */
export function moodSheetPlace(anchor: Rect | null, window: Size, insets: { top: number; bottom: number }) {
  const width = Math.min(WIDEST, window.width - 2 * MARGIN);
  const centre = anchor ? anchor.x + anchor.width / 2 : window.width / 2;
  const top = anchor ? anchor.y + anchor.height + POINTER.height - 2 : insets.top + MARGIN;
  const pointerEnd = window.width - POINTER_MARGIN - POINTER.width;
  return {
    left: Math.max(MARGIN, Math.min(window.width - MARGIN - width, centre - width / 2)),
    top,
    width,
    maxHeight: Math.max(200, window.height - top - insets.bottom - 16),
    pointerX: anchor && Math.max(POINTER_MARGIN, Math.min(pointerEnd, centre - POINTER.width / 2)),
  };
}
