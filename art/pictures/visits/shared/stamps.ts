import { boundsOf, cut, stack, type Grid } from '../pixels.ts';

const size = 19;
const middle = (size - 1) / 2;

/** A disk as letters, from its middle outwards: each letter up to its radius. */
const disk = (...rings: [letter: string, radius: number][]): Grid =>
  Array.from({ length: size }, (_, y) =>
    Array.from({ length: size }, (__, x) => {
      const away = Math.hypot(x - middle, y - middle);
      return rings.find(([, radius]) => away < radius)?.[0] ?? '.';
    }).join(''),
  );

/** Letters of a stamp: `D` the friend's deep colour, `L` its light one, `G` gold. */
const plain = disk(['D', 7.6], ['.', 8.4], ['D', 9.6]);
const gold = disk(['D', 7.6], ['.', 8.4], ['G', 9.6]);

/** A dashed ring, for a set that isn't complete. */
export const emptyStamp: Grid = disk(['.', 8.4], ['l', 9.6]).map((row, y) =>
  row
    .split('')
    .map((letter, x) => {
      const turn = (Math.atan2(y - middle, x - middle) / Math.PI + 1) * 8;
      return Math.round(turn) % 2 ? '.' : letter;
    })
    .join(''),
);

/** The star of a set, in two colours. */
export function stampOf(star: Grid, isLast: boolean): Grid {
  const { w, h } = boundsOf(star);
  const pressed = star.map((row) => row.replaceAll('k', 'D').replaceAll(/[^.D]/g, 'L'));
  return stack(size, size, [
    [isLast ? gold : plain, 0, 0],
    [pressed, Math.round((size - w) / 2), Math.round((size - h) / 2)],
  ]);
}

/** A friend's head, cut from its sitting pose. */
export function headOf(idle: Grid): Grid {
  const { x, y } = boundsOf(idle);
  return cut(idle, x, y, size, size);
}
