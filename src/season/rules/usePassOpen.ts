import { useCurrentSeason } from '../calendar/useSeasonsInForce';

/** Whether the season pass is on and a season covers today. */
export const usePassOpen = (): boolean => useCurrentSeason() !== null;
