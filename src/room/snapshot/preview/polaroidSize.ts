import { POLAROID_DESIGN_WIDTH } from '../polaroid/designWidth';

/** The height of polaroid, gap and frames over the width. */
const FITTING_RATIO = 560.635 / POLAROID_DESIGN_WIDTH;
const LEAST_WIDTH = 220;

/** On wide screens a card grows, but doesn't fill them. */
const snapshotCardMaxWidth = (available: number, design: number): number =>
  Math.min(design * 1.75, Math.max(design, available * 0.65));

/** On low screens it shrinks, until the content scrolls. */
export function fitPolaroidWidth(availableWidth: number, availableHeight: number): number {
  const most = Math.min(snapshotCardMaxWidth(availableWidth, POLAROID_DESIGN_WIDTH), availableWidth);
  return Math.max(Math.min(LEAST_WIDTH, most), Math.min(most, availableHeight / FITTING_RATIO));
}
