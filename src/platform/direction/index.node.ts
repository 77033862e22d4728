import type { Direction, LayoutDirection } from './types';

export type { Direction, LayoutDirection } from './types';

let running: Direction = 'ltr';
let forced: Direction = 'ltr';

export const direction: LayoutDirection = {
  current: () => running,
  force(next) {
    forced = next;
  },
  async reload() {
    running = forced;
  },
};
