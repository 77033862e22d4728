import { useEffect, useEffectEvent } from 'react';
import { useScreenFocused } from '@/ui/motion/visible/useScreenFocused';

/** Runs once for each visit, whichever way the user leaves the screen. */
export function useOnLeaving(handler: () => void) {
  const isFocused = useScreenFocused();
  const onLeaving = useEffectEvent(handler);
  useEffect(() => (isFocused ? () => onLeaving() : undefined), [isFocused]);
}
