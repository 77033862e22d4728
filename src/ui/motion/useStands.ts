import { useTimelineClock } from './clocks/useTimelineClock';

const DOUBLE_PRESS_MS = 400;

/** False at first, when the second press of an impatient hand may still fall on what the first has opened. */
export const useStands = (isOpen = true): boolean => useTimelineClock([DOUBLE_PRESS_MS], isOpen) > 0;
