import type { SharedValue } from 'react-native-reanimated';
import { useMotionLoop } from '@/ui/motion/clocks/useMotionLoop';
import { usePrefersReducedMotion } from '@/ui/motion/usePrefersReducedMotion';

const SHEET_LOOP_MS = 3000;

/** Runs from 0 to 1 again and again. A sheet has one, so that all that moves on its stage keeps step. */
export const useSheetClock = (): SharedValue<number> =>
  useMotionLoop(SHEET_LOOP_MS, !usePrefersReducedMotion());
