import { isBlankNote } from '@/data/body/isBlankNote';

export type StreakEntry = Parameters<typeof isBlankNote>[0];

// TODO: leave out entries that were moved to another day, and count single months.
export const countStreakEntries = (entries: readonly StreakEntry[], _period: 'all', _now: Date): number =>
  entries.filter((entry) => !isBlankNote(entry)).length;
