import { canvas as measures } from '../../catalogue/visits.ts';
import { art, stack, widthOf, type Grid, type Layer } from './pixels.ts';

/** Every pose lies on one canvas: it looks to the left, stands on row 26 around column 20 and leaves columns 0 to 8 to its treasure. */
export const canvas = (...layers: Layer[]) => stack(...measures.size, layers);

/** Bodies that sit, on two feet: the arm that waves or reaches lies over them. */
export const bodies = {
  large: art(`
    ..kkkkkkkkkk..
    ..kfffffffFFk.
    .kfffllllffFFk
    .kffllllllffFk
    .kffllllllffFk
    .kffllllllffFk
    .kfffllllffFFk
    .kmmmkkkkmmmFk
    ..kkk....kkkk.`),
  small: art(`
    ..kkkkkkk..
    ..kffffFFk.
    .kffllllfFk
    .kffllllfFk
    .kfffllfFFk
    .kmmkkkmmFk
    ..kk...kkk.`),
};

/** Two steps on all fours, the second a pixel lower. The head lies over their left end, the tail behind their right one. */
export const steps = [
  art(`
    ................kkkk...
    .............kkkffffk..
    ............kffffffFFk.
    ............fffffffFFk.
    ...........ffffffffFFFk
    ...........ffffffffFFFk
    ..kkkkkkkkkffffffffFFFk
    .kfffkkkkkfffffFkfffFFk
    kfffk.kFFkkkkkFFkkfffFk
    kmmk..kMMk..kMMk..kmmmk
    .kk....kk....kk....kkk.`),
  art(`
    .......................
    ................kkkk...
    .............kkkffffk..
    ............kffffffFFk.
    ............fffffffFFk.
    ...........ffffffffFFFk
    ...........ffffffffFFFk
    ..kkkkkkkkkffffffffFFFk
    .kFFkkfffkkkkkfffkFFFFk
    .kMMk.kmmk...kmmk.kMMk.
    ..kk...kk.....kk...kk..`),
] as const;

/** Raised beside the head, its pad to you. They lie behind the body and end on its shoulder. */
export const raisedArms = [
  art(`
    ..kkk....
    .kmmmk...
    .kmlmk...
    .kmmmk...
    ..kffk...
    ..kffk...
    ..kfffk..
    ..kffffkk
    ...kfffff
    ....kkfff
    ......kkf`),
  art(`
    .kkk.......
    kmmmk......
    kmlmk......
    kmmmkk.....
    .kkffk.....
    ..kfffk....
    ...kfffkk..
    ....kffffff
    .....kkffff
    .......kkff`),
] as const;

/** The paw with its arm, for reaching over from where the friend sits. The arm ends inside its fur. */
export const armOf = (hand: Grid): Grid =>
  hand.map((row) => {
    const sleeve = row.at(-1) ?? '.';
    return row + sleeve.repeat(4) + (sleeve === 'k' ? '.' : sleeve);
  });

type Look = 'open' | 'shut' | 'happy' | 'wide' | 'aside' | 'up' | 'down';
type Point = readonly [x: number, y: number];
export type Face = {
  /** A head without eyes. */
  head: Grid;
  /** Where the two begin, each two wide. */
  eyes: readonly [Point, Point];
  /** Where the two begin that blush, each two wide. */
  cheeks: readonly [Point, Point];
  /** The row that grows when it is glad: of its ears, or of all of its head. */
  ears: number;
  /** Around dark eyes shut ones are light, or nobody sees them. */
  masked?: boolean;
};
/** What the head does. */
export type Mien = { look: Look; down: number; glad: boolean; tilted: boolean };
export const calm: Mien = { look: 'open', down: 0, glad: false, tilted: false };

/** Two high in a mask, three high elsewhere. */
const masked: Record<Look, Grid> = {
  open: ['wk', 'kk'],
  shut: ['..', 'll'],
  happy: ['.l.', 'l.l'],
  wide: ['www', 'wkw', 'www'],
  aside: ['kw', 'kk'],
  up: ['wk', 'kk'],
  down: ['kk', 'wk'],
};
const bare: Record<Look, Grid> = {
  open: ['wk', 'kk', 'kk'],
  shut: ['..', '..', 'kk'],
  happy: ['...', '.k.', 'k.k'],
  wide: ['kkk', 'kwk', 'kkk'],
  aside: ['kw', 'kk', 'kk'],
  up: ['ww', 'kk', 'kk'],
  down: ['kk', 'kk', 'wk'],
};

/** A head with its face, as a layer of the canvas. */
export function headed(face: Face, { look, down, glad, tilted }: Mien, x: number, y: number): Layer {
  const eye = (face.masked ? masked : bare)[look];
  const wide = widthOf(eye) - 2;
  const eyes = face.eyes.map(([left, top]): Layer => [
    eye,
    left - wide,
    top - (look === 'wide' && face.masked ? 1 : 0),
  ]);
  const cheeks = face.cheeks.map(([left, top]): Layer => [['uu'], left, top]);
  const head = stack(widthOf(face.head), face.head.length, [
    [face.head, 0, 0],
    ...(glad ? cheeks : []),
    ...eyes,
  ]);
  if (glad) return [[...head.slice(0, face.ears + 1), ...head.slice(face.ears)], x, y + down - 1];
  if (tilted) return [leaning(head, Math.floor(head.length / 2)), x - 1, y + down];
  return [head, x, y + down];
}

/** The upper rows one pixel to the left. */
const leaning = (grid: Grid, rows: number): Grid => grid.map((row, y) => (y < rows ? `${row}.` : `.${row}`));

/** Five poses from one that sits. */
export const seated = (draw: (mien: Mien) => Grid) => ({
  idle: draw(calm),
  'idle-b': draw({ ...calm, down: 1 }),
  blink: draw({ ...calm, look: 'shut' }),
  'blink-b': draw({ ...calm, look: 'shut', down: 1 }),
  happy: draw({ ...calm, look: 'happy', glad: true }),
});
