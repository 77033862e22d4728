import answers from './answers.json' with { type: 'json' };

/** The cat's answer if it finds nothing, and the words that don't matter in questions, in one language. */
type Answers = { nothing: string; ignored: string };

export const answersByLanguage: Readonly<Record<string, Answers>> = answers;

export const answersIn = (language: string): Answers => answersByLanguage[language] ?? answers.en;
