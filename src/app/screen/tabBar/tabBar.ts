import type { TabRoutes } from '@/app/navigation/routes';
import { createStore } from '@/app/runtime/store';

/** The bar that the main tabs show; they set it. */
export const tabBarKind = createStore<'classic' | 'floating' | 'sidebar'>('classic');

/** The tabs that stand in the bar; they set it. */
export const shownTabs = createStore<readonly (keyof TabRoutes)[]>([]);

/** How many focused screens ask for the bar to go away, or to fade out. */
export const tabBarHides = createStore(0);
export const tabBarVeils = createStore(0);
