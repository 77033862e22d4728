import { lastCut, type Span } from '../webframe/gaps';

type Flow = { height: number; breaks: readonly number[]; gaps: readonly Span[] };

/** Rather than to leave more of a sheet empty, something is cut through. */
const LEAST_FILLED = 0.35;
/** So little that is blank needs no sheet of its own. */
const BLANK_REST = 0.1;

/** The part of a long page that each sheet shows. */
export function planSheets({ height, breaks, gaps }: Flow, room: number): Span[] {
  const sheets: Span[] = [];
  const blankFrom = gaps.find((gap) => gap.bottom >= height)?.top ?? height;
  let top = 0;
  while (height - top > 1 && !(sheets.length > 0 && top >= blankFrom && height - top < room * BLANK_REST)) {
    const limit = top + room;
    const forced = breaks.find((place) => place > top + 1 && place <= limit + 1);
    const rest = height <= limit + 1 ? height : undefined;
    const bottom = forced ?? rest ?? lastCut(gaps, top + room * LEAST_FILLED, limit) ?? limit;
    sheets.push({ top, bottom });
    top = bottom;
  }
  return sheets;
}
