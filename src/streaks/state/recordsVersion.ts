let version = 0;

/** Grows with each change of the pauses or the saved days, so that a backup notices them. */
export const getStreakPausesVersion = (): number => version;
export const streakRecordsChanged = () => void (version += 1);
