import { useTimelineClock } from './clocks/useTimelineClock';

const DOUBLE_PRESS_MS = 400;

/** False at first, while the second press of an impatient hand may still come. `SecondPressCover` catches it. */
export const useStands = (isOpen = true): boolean => useTimelineClock([DOUBLE_PRESS_MS], isOpen) > 0;
