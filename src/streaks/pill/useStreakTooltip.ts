import { createDeviceChoice } from '@/data/store/createDeviceChoice';
import { StorageKeys } from '@/data/store/StorageKeys';
import { useDeviceChoice } from '@/data/store/useHeld';
import type { PillStreak } from './usePillStreak';

const seen = createDeviceChoice({
  key: StorageKeys.STREAK_TOOLTIP_SEEN,
  parse: (stored) => stored === 'true',
  fallback: false,
  tag: 'StreakTooltip',
});

/** From the second day in a row on there is something to see behind the pill. */
const DUE_FROM = 2;

export function useStreakTooltip({ loaded, visible, count }: PillStreak) {
  const { loaded: isRead, value: isSeen } = useDeviceChoice(seen);
  const isDue = isRead && !isSeen && loaded && visible && count >= DUE_FROM;
  return {
    isDue,
    dismiss() {
      if (isDue) void seen.set(true);
    },
  };
}
