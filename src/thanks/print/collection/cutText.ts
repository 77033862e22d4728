/** A line break on a screen uses up its line, which is so many letters long; printed texts run on. */
type Lines = { lineLength?: number };

/** What is seen as one, such as a flag, a family or a letter with its accents. */
const SIGN = /\p{RI}{2}|[^](?:\p{M}|\p{Emoji_Modifier}|\u200D[^])*/gu;
/** Korean, Japanese and Chinese letters, and the marks that go with them. */
const WIDE =
  /[\u1100-\u115F\u2E80-\u303E\u3041-\uA4CF\uA960-\uA97F\uAC00-\uD7A3\uF900-\uFAFF\uFE30-\uFE4F\uFF00-\uFF60\uFFE0-\uFFE6]/;
const CYRILLIC = /[\u0400-\u052F]/;

/** How many Latin letters take up as much room. */
export function textWidth(text: string, { lineLength }: Lines = {}): number {
  let width = 0;
  for (const letter of text) width = widthAfter(width, letter, lineLength);
  return width;
}

/** The part of a text that has room, cut between words if possible, and the rest. */
export function cutText(text: string, room: number, lines?: Lines): [string, string] {
  const end = endOfRoom(text, room, lines);
  if (end === text.length) return [text, ''];
  const gap = Math.max(text.lastIndexOf(' ', end), text.lastIndexOf('\n', end));
  const cut = gap > end / 2 ? gap : end;
  return [text.slice(0, cut).trim(), text.slice(cut).trim()];
}

function endOfRoom(text: string, room: number, { lineLength }: Lines = {}): number {
  let [width, end] = [0, 0];
  for (const [sign] of text.matchAll(SIGN)) {
    for (const letter of sign) width = widthAfter(width, letter, lineLength);
    // Something has to stand there, or there would be no end.
    if (width > room && end > 0) return end;
    end += sign.length;
  }
  return end;
}

function widthAfter(width: number, letter: string, lineLength?: number): number {
  if (letter === '\n' && lineLength) return (Math.floor(width / lineLength) + 1) * lineLength;
  // Emoji are as wide as the two units that they are stored in.
  if (WIDE.test(letter)) return width + 2;
  return width + (CYRILLIC.test(letter) ? 1.15 : letter.length);
}
