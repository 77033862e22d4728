import { useEffect } from 'react';
import { endPauseAfterWriting } from '@/streaks/state/streakPauses';
import { useStreak } from '@/streaks/state/useStreak';

/** Ends the pause on the day after the user has written. If that can't be stored, the next change tries again. */
export function useEndPauseAfterWriting() {
  const { openPause, days, today } = useStreak();
  useEffect(() => {
    if (openPause) void endPauseAfterWriting(openPause, days, today).catch(() => undefined);
  }, [openPause, days, today]);
}
