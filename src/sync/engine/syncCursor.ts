/** How far this device has read the account. */
export type SyncCursorState = {
  cursor: number;
  epoch: string | null;
  /** Only while everything is being pulled: the ids seen so far by kind; null when nobody asks for them. */
  fullPull?: { seen: Record<string, string[]> | null };
};

export type SyncCursorStore = {
  read: () => Promise<SyncCursorState>;
  write: (state: SyncCursorState) => Promise<void>;
};
