import { useEffect, useState } from 'react';
import { runOnceArrived } from '@/ui/modal/handoff';

export type RoomNavigation = {
  isFocused: () => boolean;
  addListener: (event: 'focus' | 'blur' | 'transitionEnd', listener: () => void) => () => void;
};

/** Whether the room is focused and the transition to it has ended. */
export function useHasArrived(navigation: RoomNavigation): boolean {
  const [hasArrived, setArrived] = useState(() => navigation.isFocused());
  useEffect(() => {
    let cancel = () => {};
    const unsubscribes = [
      navigation.addListener('focus', () => {
        cancel();
        cancel = runOnceArrived(navigation, () => setArrived(true));
      }),
      navigation.addListener('blur', () => {
        cancel();
        setArrived(false);
      }),
    ];
    return () => {
      cancel();
      unsubscribes.forEach((stop) => stop());
    };
  }, [navigation]);
  return hasArrived && navigation.isFocused();
}
