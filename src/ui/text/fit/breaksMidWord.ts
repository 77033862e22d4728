const MAY_BREAK = /[\s\-\u00AD\u2010-\u2015]/;
/** Thai, kana and Chinese characters, which are written without spaces. */
const WITHOUT_SPACES = /[\u0E00-\u0E7F\u3040-\u30FF\u3400-\u9FFF]/;

/** Whether one of the laid-out lines ends inside a word. */
export function breaksMidWord(lines: readonly string[]): boolean {
  return lines.some((line, i) => {
    const [last, first] = [line.at(-1), lines[i + 1]?.[0]];
    return (
      !!last && !!first && ![last, first].some((char) => MAY_BREAK.test(char) || WITHOUT_SPACES.test(char))
    );
  });
}
