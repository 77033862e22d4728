import type { LayoutDirection } from './types';

let currentDirection = 'ltr';
let nextDirection = 'ltr';

export const direction: LayoutDirection = {
  isRTL: () => currentDirection === 'rtl',
  force(next) {
    nextDirection = next;
    return next !== currentDirection;
  },
  async reload() {
    currentDirection = nextDirection;
  },
};
