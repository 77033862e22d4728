/** Hands over what has been read, unless nobody waits for it any more. Gives the function that ends the waiting. */
export function readInto<Found>(
  reading: Promise<Found>,
  take: (found: Found) => void,
  fail?: (error: unknown) => void,
): () => void {
  let isOver = false;
  const unlessOver =
    <News>(hear: (news: News) => void) =>
    (news: News) => {
      if (!isOver) hear(news);
    };
  void reading.then(unlessOver(take), fail && unlessOver(fail));
  return () => {
    isOver = true;
  };
}
