/** A file that takes the place of a damaged one has the next number. */
export const numbered = (name: string, number: number) => (number === 1 ? name : `${name}-${number}`);

/** The file in use: one whose filling never came to its end has no tables yet and doesn't count. */
export function lastFilled(name: string, isFilled: (name: string) => boolean): number {
  let number = 1;
  while (isFilled(numbered(name, number + 1))) number += 1;
  return number;
}

export const ANY_TABLE = 'SELECT 1 FROM sqlite_master';
