import { usePrefersReducedMotion } from '@/ui/motion/usePrefersReducedMotion';
import { shouldAnimateNollo } from '@/ui/motion/visible/shouldAnimateNollo';
import { useAppActive } from '@/ui/motion/visible/useAppActive';
import { useScreenVisible } from '@/ui/motion/visible/useScreenVisible';

/** Returns whether the shop's decoration may move now, and whether the user prefers reduced motion. */
export function useShopMotionGate(enabled = true): { moving: boolean; reducedMotion: boolean } {
  const isScreenFocused = useScreenVisible(enabled);
  const isAppActive = useAppActive();
  const reduceMotion = usePrefersReducedMotion();
  const moving =
    enabled && shouldAnimateNollo({ isScreenFocused, isAppActive, prefersReducedMotion: reduceMotion });
  return { moving, reducedMotion: reduceMotion };
}

export const useShopMotion = (enabled = true): boolean => useShopMotionGate(enabled).moving;
