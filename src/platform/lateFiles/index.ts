import type { LateFiles } from './types';

/** A phone has the whole app. */
export const lateFiles: LateFiles = { showWaiting: () => () => undefined, keep: async () => undefined };
