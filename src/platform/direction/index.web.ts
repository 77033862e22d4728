import type { LayoutDirection } from './types';

export type { LayoutDirection } from './types';

const KEY = 'layoutDirection';

const isRTL = localStorage.getItem(KEY) === 'rtl';
// Modals stand beside the app's root view.
document.documentElement.dir = isRTL ? 'rtl' : 'ltr';

export const direction: LayoutDirection = {
  isRTL: () => isRTL,
  force: (next) => localStorage.setItem(KEY, next),
  reload: async () => window.location.reload(),
};
