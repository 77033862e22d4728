import { DOUBLE_PRESS_MS } from '../keyboard/dropSecondPress';
import { useTimelineClock } from '../motion/clocks/useTimelineClock';

/**
 * Returns false for a moment after something has opened, while the second press of an impatient user may still come.
 * `SecondPressCover` blocks that press.
 */
export const useIsDoublePressOver = (isOpen = true): boolean =>
  useTimelineClock([DOUBLE_PRESS_MS], isOpen) > 0;
