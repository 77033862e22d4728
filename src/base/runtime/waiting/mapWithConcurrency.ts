/** Returns the results in the order of the items, and processes at most `maxConcurrency` of them in parallel. */
export async function mapWithConcurrency<Item, Result>(
  items: readonly Item[],
  maxConcurrency: number,
  work: (item: Item, at: number) => Promise<Result>,
): Promise<Result[]> {
  const results = Array.from<Result>({ length: items.length });
  const rest = items.entries();
  const worker = async () => {
    for (const [at, item] of rest) results[at] = await work(item, at);
  };
  await Promise.all(Array.from({ length: Math.min(maxConcurrency, items.length) }, worker));
  return results;
}
