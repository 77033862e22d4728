/** Returns the answer that the user picked first. */
const primaryAnswer = (answers: readonly string[]): string | undefined => answers[0];

export const surveyAnsweredParams = (kind: string, answers: readonly string[]) => ({
  survey: kind,
  answer: primaryAnswer(answers),
  all_answers: answers.join(','),
  answer_count: answers.length,
});
