/** Like the promise's `then`, but returns a function that cancels the callbacks. */
export function cancellableThen<Found>(
  promise: Promise<Found>,
  onResult: (found: Found) => void,
  onError?: (error: unknown) => void,
): () => void {
  let isCancelled = false;
  const unlessCancelled =
    <Value>(callback: (value: Value) => void) =>
    (value: Value) => {
      if (!isCancelled) callback(value);
    };
  void promise.then(unlessCancelled(onResult), onError && unlessCancelled(onError));
  return () => {
    isCancelled = true;
  };
}
