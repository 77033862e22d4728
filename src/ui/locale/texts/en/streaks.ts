export const streaks = {} as const;
