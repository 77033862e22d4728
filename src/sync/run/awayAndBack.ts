import type { AppStateName } from '@/platform/appState';

/** Tells each leaving of the app and each return once, however many states lie between. */
export function createSyncAppStateTracker(atStart: AppStateName) {
  let isAway = atStart === 'background';
  return {
    change(state: AppStateName): 'left' | 'returned' | null {
      if (state === 'inactive' || isAway === (state === 'background')) return null;
      isAway = !isAway;
      return isAway ? 'left' : 'returned';
    },
  };
}
