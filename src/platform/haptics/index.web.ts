import type { Haptics } from './types';

export const haptics: Haptics = {
  impact: async () => undefined,
  notify: async () => undefined,
  select: async () => undefined,
};
