import type { AppIcons } from './types';

export const appIcons: AppIcons = {
  isAvailable: () => false,
  changesInForeground: false,
  get: async () => null,
  set: () => Promise.reject(new Error('The icon service is not in this build')),
};
