import { canvas as measures } from '../../catalogue/visits.ts';
import { art, mirrored, recoloured, stack, type Grid, type Layer } from './pixels.ts';

/** Every pose lies on one canvas: it looks to the left, stands on row 26 around column 20 and leaves columns 0 to 8 to its treasure. */
export const canvas = (...layers: Layer[]) => stack(...measures.size, layers);

/** Heads without ears, eyes and marks. Their last row lies on the body. */
export const heads = {
  large: art(`
    ...kkkkkkkkkkk...
    ..kffffffffffFk..
    .kffffffffffffFk.
    kfffffffffffffFFk
    kfffffffffffffFFk
    kllllllllllllllFk
    .kllllllllllllFk.
    ..kkllllllllFkk..`),
  small: art(`
    ..kkkkkkkkk..
    .kffffffffFk.
    kffffffffffFk
    kffffffffffFk
    kllllllllllFk
    .kllllllllFk.
    ..kkllllFkk..`),
};

/** Bodies that sit, three-quarters to the left. */
export const bodies = {
  large: art(`
    ...kkkkkkkkkkk...
    ...kffffffffFFk..
    ..kfflllffffFFFk.
    ..kfllllllffFFFk.
    ..kfllllllfffFFk.
    ..kffllllfffffFFk
    ..kfkffffkffffFFk
    ..kmmkkkmmkfmmFFk
    ...kk...kk.kkkkk.`),
  small: art(`
    ..kkkkkkkkk..
    ..kffffffFFk.
    .kffllfffFFk.
    .kfllllfffFFk
    .kfkllkfffFFk
    .kmmkkmmkfmFk
    ..kk..kk.kkk.`),
};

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

/** Lies over the edge of what is carried. */
export const paw = art(`
  .kkk
  kfff
  kfff
  kmmk
  .kk.`);

/** The paw with its arm, for reaching over from where the friend sits. */
export const armOf = (hand: Grid): Grid => hand.map((row) => row + (row.at(-1) ?? '.').repeat(6));

export type Look = 'open' | 'shut' | 'happy' | 'wide' | 'up' | 'aside';
type Eyes = {
  /** Where the two begin. */
  at: [[x: number, y: number], [x: number, y: number]];
  /** In a dark mask: what is shut is light there, or nobody sees it. */
  masked?: boolean;
};
/** One eye; the other one is its mirror image where it has to be. */
const eyes: Record<Look, Grid> = {
  open: ['kw', 'kk', 'kk'],
  shut: ['..', '..', 'kk'],
  happy: ['kk.', '..k'],
  wide: ['kkk', 'kwk', 'kkk'],
  up: ['wk', 'kk', 'kk'],
  aside: ['wk', 'wk', 'kk'],
};

/** A head with its eyes. */
export function face(head: Grid, look: Look, { at: [left, right], masked }: Eyes): Grid {
  const one = masked && look !== 'open' ? recoloured(eyes[look], { k: 'l' }) : eyes[look];
  const other = look === 'happy' ? mirrored(one) : one;
  const shift = look === 'happy' ? 1 : 0;
  return stack(head[0]?.length ?? 0, head.length, [
    [head, 0, 0],
    [one, left[0] - shift, left[1] + shift],
    [other, right[0], right[1] + shift],
  ]);
}

/** What the sitting friend does with its head. */
export type Mien = { look: Look; down: number; blush: boolean };
const mien: Mien = { look: 'open', down: 0, blush: false };

/** Five poses from one. */
export const seated = (draw: (mien: Mien) => Grid) => ({
  idle: draw(mien),
  'idle-b': draw({ ...mien, down: 1 }),
  blink: draw({ ...mien, look: 'shut' }),
  'blink-b': draw({ ...mien, look: 'shut', down: 1 }),
  happy: draw({ ...mien, look: 'happy', blush: true }),
});
