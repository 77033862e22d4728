import { NO_DAYS } from './bridges';
import type { DaySnapshot } from './createDaysReader';

const NO_THANKS: DaySnapshot = { loaded: true, days: NO_DAYS };

/** The days on which thanks were written; they are read only while enabled. */
// TODO: read the days from the thanks notes.
export const useThanksDays = (_enabled = true): DaySnapshot => NO_THANKS;
