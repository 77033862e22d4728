const SCRIPTS = ['Han', 'Hangul', 'Arabic', 'Cyrillic', 'Thai'].map(
  (script) => new RegExp(`\\p{Script=${script}}`, 'u'),
);

/** Whether words are written in letters that stand nowhere around them: small models slip into another language. */
export const isForeign = (words: string, around: string): boolean =>
  SCRIPTS.some((script) => script.test(words) && !script.test(around));
