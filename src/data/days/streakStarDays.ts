/** Provides the days on which the user wrote something about themselves. They count for the streak, too. */
export type StreakStarDaysSource = { list: () => Promise<string[]> };

let registered: StreakStarDaysSource | null = null;

export function setStreakStarDaysSource(source: StreakStarDaysSource) {
  registered = source;
}

export const getStreakStarDaysSource = () => registered;

export const listStreakStarDays = async (): Promise<string[]> => registered?.list() ?? [];
