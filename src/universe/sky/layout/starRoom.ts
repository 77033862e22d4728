/** Names are at most so wide, and then go on in a second line. */
export const NAME_WIDTH = 110;
const LINE = 16;
const LETTER = 7;
/** Chinese, Japanese and Korean letters are wider by so much. */
const WIDER = 5;
const WIDE_LETTERS = /[\u2E80-\uFFFF]/g;
/** Between a star and its name. */
export const NAME_GAP = 4;
/** Around all of it. */
const AIR = 4;
/** Names follow the user’s letters only so far. */
export const NAME_MOST_SCALE = 1.2;

/** What a star needs on the screen, around its middle. */
export type StarRoom = { width: number; above: number; below: number };

/** About as large as its letters make it. */
export function nameSize(name: string, textScale = 1): { width: number; height: number } {
  const wide = name.match(WIDE_LETTERS)?.length ?? 0;
  const whole = (name.length * LETTER + wide * WIDER) * textScale;
  return { width: Math.min(NAME_WIDTH, whole), height: LINE * textScale * (whole > NAME_WIDTH ? 2 : 1) };
}

/** Stars become smaller with their sky, names don't. */
export function starRoom(star: { name: string; size: number }, scale: number, textScale: number): StarRoom {
  const half = (star.size / 2) * scale;
  const name = nameSize(star.name, textScale);
  return {
    width: Math.max(name.width, 2 * half) + 2 * AIR,
    above: half + AIR,
    below: half + NAME_GAP + name.height + AIR,
  };
}
