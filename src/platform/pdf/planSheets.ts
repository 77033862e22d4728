import { gapsOf, lastCut, paragraphGaps, type Solids, type Span } from '../webframe/gaps';
import { seamCut } from './seamCut';

type Flow = { height: number; breaks: readonly number[]; solids: Solids };

/** Share of a sheet below which a rest gets no sheet of its own. */
const LEAST = 0.1;
/** A paragraph stays whole when that leaves little blank. */
const LEAST_BEFORE_PARAGRAPH = 0.85;
/** Things that overlap a little stay together unless that leaves much blank. */
const LEAST_BEFORE_GROUP = 0.65;
/** What would leave more of a sheet blank is cut through instead. */
const LEAST_BEFORE_BLOCK = 0.3;

/** The part of a long page that each sheet shows. */
export function planSheets({ height, breaks, solids }: Flow, room: number): Span[] {
  const { gaps, lineGaps } = gapsOf(solids, height);
  const sheets: Span[] = [];
  const blankFrom = gaps.find((gap) => gap.bottom >= height)?.top ?? height;
  let top = 0;
  while (height - top > 1 && !(sheets.length > 0 && top >= blankFrom && height - top < room * LEAST)) {
    const limit = top + room;
    const forced = breaks.find((place) => place > top + 1 && place <= limit + 1);
    const rest = height <= limit + 1 ? height : undefined;
    const bottom =
      forced ??
      rest ??
      lastCut(paragraphGaps(gaps), top + room * LEAST_BEFORE_PARAGRAPH, limit) ??
      lastCut(gaps, top + room * LEAST_BEFORE_GROUP, limit) ??
      seamCut(solids, top + room * LEAST_BEFORE_GROUP, limit) ??
      lastCut(gaps, top + room * LEAST_BEFORE_BLOCK, limit) ??
      lastCut(lineGaps, top + room * LEAST_BEFORE_BLOCK, limit) ??
      limit;
    sheets.push({ top, bottom });
    top = bottom;
  }
  return sheets;
}
