type Slip = readonly [x: number, y: number, degrees: number];

const HALF_WIDTH = 46.1;
const HALF_HEIGHT = 12.25;
const CORNER = 1.13;

/** Three rows from the bottom, each slip tilted against the next one. */
const PLACES: readonly Slip[] = [
  [83.5, 245.4, -10],
  [141.8, 248, 8],
  [94, 216.7, 8],
  [141.8, 218.5, -12],
  [83.5, 188, -8],
  [143.5, 187.1, 11],
];

/** The outlines of the notes that show in a jar, the lowest first. */
export const SLIPS: readonly string[] = PLACES.map(outline);

/** A jar shows no more of them, however many notes it holds. */
export const JAR_PAPER_CAPACITY = SLIPS.length;

function outline([x, y, degrees]: Slip): string {
  const [cos, sin] = [Math.cos((degrees * Math.PI) / 180), Math.sin((degrees * Math.PI) / 180)];
  const at = (dx: number, dy: number) =>
    `${(x + dx * cos - dy * sin).toFixed(2)} ${(y + dx * sin + dy * cos).toFixed(2)}`;
  const [w, h, c] = [HALF_WIDTH, HALF_HEIGHT, CORNER];
  const arc = `A${c} ${c} 0 0 1 `;
  return [
    `M${at(c - w, -h)}L${at(w - c, -h)}${arc}${at(w, c - h)}`,
    `L${at(w, h - c)}${arc}${at(w - c, h)}`,
    `L${at(c - w, h)}${arc}${at(-w, h - c)}`,
    `L${at(-w, c - h)}${arc}${at(c - w, -h)}Z`,
  ].join('');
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
