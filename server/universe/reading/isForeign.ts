const SCRIPTS = ['Han', 'Hangul', 'Arabic', 'Cyrillic', 'Thai'].map(
  (script) => new RegExp(`\\p{Script=${script}}`, 'u'),
);

/**
 * Whether the words use a script that doesn't appear in the text around them. Small models sometimes switch to another
 * language.
 */
export const isForeign = (words: string, around: string): boolean =>
  SCRIPTS.some((script) => script.test(words) && !script.test(around));
