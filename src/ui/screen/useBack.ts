import { useEffect, useEffectEvent } from 'react';
import { onBack } from '@/platform/back';

/** While `isOpen`, the Back button calls `close` instead of leaving the screen. */
export function useBack(isOpen: boolean, close: () => void) {
  const onBackPress = useEffectEvent(close);
  useEffect(() => {
    if (!isOpen) return undefined;
    return onBack(() => {
      onBackPress();
      return true;
    });
  }, [isOpen]);
}
