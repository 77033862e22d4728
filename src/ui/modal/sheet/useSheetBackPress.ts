import { useEffect, useEffectEvent } from 'react';
import { onBack } from '@/platform/back';

/** The system's back press closes the calling sheet while it is mounted. */
export function useSheetBackPress(close: () => void): void {
  const pressed = useEffectEvent(() => {
    close();
    return true;
  });
  useEffect(() => onBack(() => pressed()), []);
}
