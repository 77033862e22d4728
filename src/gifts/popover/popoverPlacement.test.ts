import { expect, it } from 'vitest';
import { popoverSilhouette, treasurePopoverPlacement } from './popoverPlacement';

const view = { scrollY: 100, sideInset: 0, contentWidth: 390 };
const size = { width: 142, height: 130 };

it.each([
  ['above', { x: 150, y: 300 }, 1, size, { x: 101, y: 166, above: true, tailX: 71 }],
  ['below near the top', { x: 150, y: 200 }, 1, size, { x: 101, y: 248, above: false, tailX: 71 }],
  ['inside at the left edge', { x: -10, y: 300 }, NaN, size, { x: 16, y: 166, above: true, tailX: 28 }],
  ['inside at the right edge', { x: 360, y: 300 }, 2, size, { x: 232, y: 152, above: true, tailX: 114 }],
  ['at the margin when too wide', { x: 0, y: 900 }, 1, { width: 400, height: 50 }, { x: 16, tailX: 28 }],
  ['over its tail when narrow', { x: 150, y: 300 }, 1, { width: 50, height: 130 }, { x: 147, tailX: 28 }],
])('places the popover %s', (_, position, scale, content, place) => {
  expect(treasurePopoverPlacement({ position, scale }, content, view)).toMatchObject(place);
});

it('draws a tail that points at the treasure', () => {
  expect(popoverSilhouette(142, 100, 71, false)).toContain(
    'L 78 100 C 75 100 72.6 107.4 71 107.4 C 69.4 107.4 67 100 64 100',
  );
  expect(popoverSilhouette(142, 100, 71, true)).toMatch(
    /^M 16 8 L 64 8 C 67 8 69.4 0.6 71 0.6 C 72.6 0.6 75 8 78 8 L 126 8/,
  );
});
