import type { EarlyLetters } from './types';

/** The keyboard comes with the text that it writes to. */
export const earlyLetters: EarlyLetters = {
  listen: () => undefined,
  giveUp: () => undefined,
  handOver: () => Promise.resolve(true),
};
