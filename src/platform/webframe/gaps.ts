/** From its upper to its lower end, in the page's pixels. */
export type Span = { top: number; bottom: number };

/** Lines may overlap each other: this much of them doesn't count, above and below. */
export const LINE_EDGE = 0.2;

export type Solids = { lines: Span[]; blocks: Span[] };

export type Gaps = {
  /** Where a cut goes through nothing. */
  gaps: Span[];
  /** Where it goes through no line: for pages on which everything overlaps. */
  lineGaps: Span[];
};

export const gapsOf = ({ lines, blocks }: Solids, height: number): Gaps => ({
  gaps: gapsBetween([...lines, ...blocks], height),
  lineGaps: gapsBetween(lines, height),
});

/** Where a page can be cut without cutting through any of these. */
function gapsBetween(solids: readonly Span[], height: number): Span[] {
  const gaps: Span[] = [];
  let top = 0;
  for (const solid of solids.toSorted((a, b) => a.top - b.top)) {
    if (solid.top > top) gaps.push({ top, bottom: solid.top });
    top = Math.max(top, solid.bottom);
  }
  return top < height ? [...gaps, { top, bottom: height }] : gaps;
}

/** Letters, frames and shadows reach a little further. */
const AIR = 16;

/** Between paragraphs there is more room than between lines. */
const PARAGRAPH_GAP = 20;

export const paragraphGaps = (gaps: readonly Span[]): Span[] =>
  gaps.filter(({ top, bottom }) => bottom - top >= PARAGRAPH_GAP);

/** The lowest cut between these places that goes through nothing. */
export function lastCut(gaps: readonly Span[], from: number, to: number): number | undefined {
  for (const { top, bottom } of gaps.toReversed()) {
    const air = Math.min(AIR, (bottom - top) / 2);
    const cut = Math.floor(Math.min(to, bottom - air));
    if (cut >= Math.max(from, Math.floor(top + air))) return cut;
  }
  return undefined;
}

/** The highest one. */
export function firstCut(gaps: readonly Span[], from: number, to: number): number | undefined {
  for (const { top, bottom } of gaps) {
    const cut = Math.ceil(Math.max(from, top + Math.min(AIR, (bottom - top) / 2)));
    if (cut <= Math.min(to, bottom)) return cut;
  }
  return undefined;
}
