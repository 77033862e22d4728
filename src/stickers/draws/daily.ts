export type DailyDrawCount = { date: string; used: number };

export const usedToday = (count: DailyDrawCount | null, today: string): number =>
  count?.date === today ? count.used : 0;

export const isCollectionComplete = (targets: readonly number[], owned: ReadonlySet<number>): boolean =>
  targets.length > 0 && targets.every((id) => owned.has(id));

/** Once for each size: new stickers make a new collection. */
export const shouldCelebrateCollectionComplete = (
  size: number,
  isComplete: boolean,
  celebratedSize: number,
): boolean => isComplete && size > celebratedSize;
