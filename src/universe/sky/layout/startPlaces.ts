import { seededRandom } from '@/app/runtime/random';
import type { StarPosition } from '../../wiki/store/WikiStore';
import { fitPositions } from './layoutNoteGraph';

const MARGIN = 0.14;
/** The width of a star with a long name. */
const COLUMN = 112;

type Size = { width: number; height: number };
type Places = ReadonlyMap<string, StarPosition>;

export const asFound = (places: Places, area: Size) => fitPositions(places, { ...area, margin: MARGIN });
const filling = (places: Places, area: Size) =>
  fitPositions(places, { ...area, margin: MARGIN, fills: true });

/**
 * Each about where it was found, but only as many beside one another as there is room for. Standing aside by a share of
 * their distances, they look like no rows.
 */
const inRows =
  (aside: number) =>
  (places: Places, { width, height }: Size) => {
    const columns = Math.max(1, Math.floor(width / COLUMN));
    const rows = Math.ceil(places.size / columns);
    const fromTop = [...places].toSorted(([, a], [, b]) => a.y - b.y);
    const across = Array.from({ length: rows }, (_, row) =>
      fromTop.slice(row * columns, (row + 1) * columns).toSorted(([, a], [, b]) => a.x - b.x),
    );
    return new Map(
      across.flatMap((stars, row) =>
        stars.map(([id], column): [string, StarPosition] => {
          const random = seededRandom(id);
          const at = (place: number) => place + 0.5 + (random() - 0.5) * aside;
          return [
            id,
            {
              x: (at(column) * width) / stars.length,
              y: (at(row) * height) / rows,
            },
          ];
        }),
      ),
    );
  };

/** From where stars are moved apart: as long as it works, they keep their constellation. */
export const STARTS = [[asFound, filling], [inRows(0.6)], [inRows(0.3)]];
