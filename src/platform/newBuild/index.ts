import type { NewBuild } from './types';

/** A phone has the whole app. */
export const newBuild: NewBuild = {
  take: async () => undefined,
  beforeTaking: () => () => undefined,
  takePlace: () => null,
};
