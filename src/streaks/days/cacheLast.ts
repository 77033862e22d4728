/** Caches the latest result, so that several callers with the same input share one calculation. */
export function cacheLast<Input extends readonly unknown[], Result>(
  calculate: (input: Input, before: Result | undefined) => Result,
) {
  let last: { input: Input; result: Result } | undefined;
  return (...input: Input): Result => {
    if (last && input.every((value, at) => value === last?.input[at])) return last.result;
    const result = calculate(input, last?.result);
    last = { input, result };
    return result;
  };
}
