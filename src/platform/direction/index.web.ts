import type { LayoutDirection } from './types';

export type { Direction, LayoutDirection } from './types';

const KEY = 'layoutDirection';

const atStart = localStorage.getItem(KEY) === 'rtl' ? 'rtl' : 'ltr';
// Modals stand beside the app's root view.
document.documentElement.dir = atStart;

export const direction: LayoutDirection = {
  current: () => atStart,
  force: (next) => localStorage.setItem(KEY, next),
  reload: async () => window.location.reload(),
};
