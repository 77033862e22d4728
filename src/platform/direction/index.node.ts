import type { LayoutDirection } from './types';

let running = 'ltr';
let forced = 'ltr';

export const direction: LayoutDirection = {
  isRTL: () => running === 'rtl',
  force(next) {
    forced = next;
  },
  async reload() {
    running = forced;
  },
};
