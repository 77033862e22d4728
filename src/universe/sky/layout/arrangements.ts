import { seededRandom } from '@/base/runtime/random';
import type { StarPosition } from '../../wiki/store/WikiStore';
import { fitPositions } from './layoutNoteGraph';

export type Size = { width: number; height: number };
export type Places = ReadonlyMap<string, StarPosition>;
/** Distributes stars over an area, without regard to their names. */
export type Arrange = (places: Places, area: Size) => Places;

const MARGIN = 0.14;
/** About the space that `starRoom` returns for a large star with a long name. */
export const SEAT = { width: 112, height: 78, aboveCenter: 23 };

/** Enlarges or shrinks the constellation until it fits. */
export const fitToArea: Arrange = (places, area) => fitPositions(places, { ...area, margin: MARGIN });

/** Like `fitToArea`, but also gives the constellation the area's aspect ratio. */
export const stretchToArea: Arrange = (places, area) =>
  fitPositions(places, { ...area, margin: MARGIN, fills: true });

/**
 * Arranges the stars in rows near their original places, with as many per row as fit. Each star is shifted randomly by
 * up to half of `scatter`, a fraction of the spacing, so that the rows aren't visible.
 */
export const arrangeInRows =
  (scatter: number): Arrange =>
  (places, { width, height }) => {
    const columns = Math.max(1, Math.floor(width / SEAT.width));
    const rows = Math.ceil(places.size / columns);
    const fromTop = [...places].toSorted(([, a], [, b]) => a.y - b.y);
    const arranged = new Map<string, StarPosition>();
    for (let row = 0; row < rows; row += 1) {
      const stars = fromTop.slice(row * columns, (row + 1) * columns).toSorted(([, a], [, b]) => a.x - b.x);
      stars.forEach(([id], column) => {
        const random = seededRandom(id);
        const shiftRandomly = (place: number) => place + 0.5 + (random() - 0.5) * scatter;
        const x = (shiftRandomly(column) * width) / stars.length;
        arranged.set(id, { x, y: (shiftRandomly(row) * height) / rows });
      });
    }
    return arranged;
  };
