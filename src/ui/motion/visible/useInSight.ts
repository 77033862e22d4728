import { useAppActive } from './useAppActive';
import { useScreenVisible } from './useScreenVisible';

/** Whether anybody can see the caller now: what moves by itself moves only then. */
export const useInSight = (): boolean => [useScreenVisible(), useAppActive()].every(Boolean);
