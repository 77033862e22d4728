import { firstCut, type Gaps, lastCut } from '@/platform/webframe/gaps';

/** A band of the document, in its own pixels. */
export type NoteCapturePage = { top: number; height: number };

/** Up to this many windows high, a document is one picture. */
const SINGLE_CAPTURE_MAX_PAGES = 2;
/** So little more than a window still belongs to the last picture. */
const LAST_PAGE_SLACK = 1.15;
/** A break further up isn't worth ending a picture for. */
const SHORTEST_CUT = 0.35;

/** Cuts a long document into pictures: between its blocks where it can, else between lines. */
export function planNoteCapturePages(
  height: number,
  viewport: number,
  breaks: readonly number[],
  { gaps, lineGaps }: Gaps = { gaps: [{ top: 0, bottom: height }], lineGaps: [] },
): NoteCapturePage[] {
  if (height <= 0 || viewport <= 0) return [{ top: 0, height: Math.max(height, 1) }];
  if (height <= SINGLE_CAPTURE_MAX_PAGES * viewport) return [{ top: 0, height }];

  const isFree = (cut: number) => gaps.some((gap) => cut > gap.top - 1 && cut < gap.bottom + 1);
  const cuts = breaks.filter((cut) => cut > 0 && cut < height && isFree(cut)).map(Math.round);
  const pages: NoteCapturePage[] = [];
  let top = 0;
  while (height - top > LAST_PAGE_SLACK * viewport) {
    const [floor, limit] = [top + SHORTEST_CUT * viewport, top + viewport];
    const within = cuts.filter((cut) => cut >= floor && cut <= limit);
    const end =
      within.length > 0
        ? Math.max(...within)
        : (lastCut(gaps, floor, limit) ??
          // What is nearly as high as a window stays whole.
          firstCut(gaps, limit, top + SINGLE_CAPTURE_MAX_PAGES * viewport) ??
          lastCut(lineGaps, floor, limit) ??
          limit);
    pages.push({ top, height: end - top });
    top = end;
  }
  return [...pages, { top, height: height - top }];
}
