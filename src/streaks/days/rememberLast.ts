/** Answers the same question once, however many callers ask it one after another. */
export function rememberLast<Input extends readonly unknown[], Result>(
  find: (input: Input, before: Result | undefined) => Result,
) {
  let last: { input: Input; result: Result } | undefined;
  return (...input: Input): Result => {
    if (last && input.every((value, at) => value === last?.input[at])) return last.result;
    const result = find(input, last?.result);
    last = { input, result };
    return result;
  };
}
