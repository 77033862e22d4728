/** One after the other; a new line begins a new one. */
export const sentencesOf = (text: string, language: string): string[] =>
  text
    .split('\n')
    .flatMap((line) =>
      Array.from(new Intl.Segmenter(language, { granularity: 'sentence' }).segment(line), ({ segment }) =>
        segment.trim(),
      ).filter((sentence) => sentence !== ''),
    );

/** In small letters, without marks. */
export const wordsOf = (text: string, language: string): string[] =>
  Array.from(new Intl.Segmenter(language, { granularity: 'word' }).segment(text.normalize('NFKC')))
    .filter(({ isWordLike }) => isWordLike)
    .map(({ segment }) => segment.toLowerCase());
