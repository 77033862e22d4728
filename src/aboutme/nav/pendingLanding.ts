import { createStore } from '@/app/runtime/store';
import type { Navigation } from '@/app/navigation/routes';

type Landing = { pathIds: readonly string[]; focusStarId: string; at: number };

/** Long enough to pass the lock, and for what an entry still shows before it closes. */
const VALID_MS = 60_000;

export const pendingLanding = createStore<Landing | null>(null);

/** From outside of the tab: what lies over it closes, and its first screen in front takes the landing. */
export function landOnAboutMeStar(navigation: Navigation, pathIds: readonly string[], focusStarId: string) {
  pendingLanding.set({ pathIds, focusStarId, at: Date.now() });
  navigation.popTo('DrawerRoute', { screen: 'MainTabs', params: { screen: 'AboutMe', params: undefined } });
}

export function takeLanding(): Landing | null {
  const landing = pendingLanding.get();
  pendingLanding.set(null);
  return landing && Date.now() - landing.at <= VALID_MS ? landing : null;
}
