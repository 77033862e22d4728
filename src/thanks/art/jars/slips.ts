import type { NotesPlace } from './ThanksJarArt';

type Slip = { x: number; y: number; degrees: number };

/** A folded note in the jar. */
export const SLIP = { width: 92.2, height: 24.5 };
const CORNER = 1.13;

/** Three rows from the bottom, each slip tilted against the next one. */
const PLACES: readonly Slip[] = [
  { x: 83.5, y: 245.4, degrees: -10 },
  { x: 141.8, y: 248, degrees: 8 },
  { x: 94, y: 216.7, degrees: 8 },
  { x: 141.8, y: 218.5, degrees: -12 },
  { x: 83.5, y: 188, degrees: -8 },
  { x: 143.5, y: 187.1, degrees: 11 },
];

/** The outlines of the notes that show in a jar, the lowest first. */
const SLIPS: readonly string[] = PLACES.map(outline);

/** A jar shows no more of them, however many notes it holds. */
export const JAR_PAPER_CAPACITY = SLIPS.length;

const MIDDLE = { x: 113.55, y: 208.06 };

/** The middle of the pile comes to this place, and the pile shrinks to fit the glass. */
export const pileAt = (x: number, y: number, scaleX = 1, scaleY = 1): NotesPlace => ({
  x: x - MIDDLE.x * scaleX,
  y: y - MIDDLE.y * scaleY,
  scaleX,
  scaleY,
});

export const pileTransform = ({ x, y, scaleX, scaleY }: NotesPlace): string =>
  `translate(${short(x)} ${short(y)}) scale(${scaleX} ${scaleY})`;

const short = (value: number) => Number(value.toFixed(3));

/** Where a note comes to lie on top of so many others. */
export function topSlip({ x, y, scaleX, scaleY }: NotesPlace, others: number): Slip {
  const slip = PLACES[Math.min(others, JAR_PAPER_CAPACITY - 1)] ?? { ...MIDDLE, degrees: 0 };
  return { x: x + slip.x * scaleX, y: y + slip.y * scaleY, degrees: slip.degrees };
}

/** Each slip with its colour, in the order of drawing: the first colour lies on top. */
export const filledSlips = (papers: readonly string[]): { d: string; fill: string }[] =>
  papers
    .slice(0, JAR_PAPER_CAPACITY)
    .toReversed()
    .flatMap((fill, slot) => {
      const d = SLIPS[slot];
      return d ? [{ d, fill }] : [];
    });

function outline({ x, y, degrees }: Slip): string {
  const [cos, sin] = [Math.cos((degrees * Math.PI) / 180), Math.sin((degrees * Math.PI) / 180)];
  const at = (dx: number, dy: number) =>
    `${(x + dx * cos - dy * sin).toFixed(2)} ${(y + dx * sin + dy * cos).toFixed(2)}`;
  const [w, h, c] = [SLIP.width / 2, SLIP.height / 2, CORNER];
  const arc = `A${c} ${c} 0 0 1 `;
  return [
    `M${at(c - w, -h)}L${at(w - c, -h)}${arc}${at(w, c - h)}`,
    `L${at(w, h - c)}${arc}${at(w - c, h)}`,
    `L${at(c - w, h)}${arc}${at(-w, h - c)}`,
    `L${at(-w, c - h)}${arc}${at(c - w, -h)}Z`,
  ].join('');
}
