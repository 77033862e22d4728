import { answersByLanguage } from './answersIn.ts';
import { wordsOf } from './sentences.ts';

/** The commonest words of each language, such as "the". */
const commonWords = new Map(
  Object.entries(answersByLanguage).map(([language, { ignored }]) => [language, new Set(ignored.split(' '))]),
);

/** Returns the app's language, and all languages that have more of the text's words among their commonest ones. */
export function languagesOf(text: string, language: string): string[] {
  const words = wordsOf(text, language);
  const countIn = (code: string) => words.filter((word) => commonWords.get(code)?.has(word)).length;
  const count = countIn(language);
  return [language, ...[...commonWords.keys()].filter((code) => countIn(code) > count)];
}
