/** Matches a tag, whose quoted values may contain a ">", a character reference, or a letter or digit with its accents. */
const TAG_OR_LETTER = /<(?:"[^"]*"|[^">])*>|&#?\w+;|[\p{L}\p{N}]\p{M}*/gu;

/**
 * Replaces all letters and digits in HTML, since words can still be read when they are blurred. The new letters have the
 * same direction, and are narrow, so that no line gets too long.
 */
export const replaceLetters = (html: string): string =>
  html.replace(TAG_OR_LETTER, (found) => {
    if (/^[<&]/.test(found)) return found;
    if (/[\u0590-\u08FF]/.test(found)) return 'ن';
    return found >= '\u2E80' ? '国' : 's';
  });
