const NO_DAYS: ReadonlySet<string> = new Set();

/** The days on which thanks were written; they are read only while enabled. */
// TODO: read the days from the thanks notes.
export const useThanksDays = (_enabled = true): { days: ReadonlySet<string> } => ({ days: NO_DAYS });
