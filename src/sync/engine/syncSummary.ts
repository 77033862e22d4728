/** What one call of the engine did. */
export type SyncSummary = {
  pushed: number;
  refused: number;
  tooLarge: number;
  applied: number;
  /** Kept over a version of the server, and sent again. */
  rebased: number;
};

export const emptySummary = (): SyncSummary => ({
  pushed: 0,
  refused: 0,
  tooLarge: 0,
  applied: 0,
  rebased: 0,
});

export const addSummaries = (a: SyncSummary, b: SyncSummary): SyncSummary => ({
  pushed: a.pushed + b.pushed,
  refused: a.refused + b.refused,
  tooLarge: a.tooLarge + b.tooLarge,
  applied: a.applied + b.applied,
  rebased: a.rebased + b.rebased,
});

export type SyncOnceOptions = { pull?: 'always' | 'if-pushed' };

/** What runs drive: the engine itself, or what stands around it. */
export type SyncRunner = {
  syncOnce: (options?: SyncOnceOptions) => Promise<SyncSummary>;
  push: () => Promise<SyncSummary>;
};
