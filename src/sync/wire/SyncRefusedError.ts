export type SyncRefusal =
  | 'unauthorized'
  | 'account_deletion_pending'
  | 'identity_not_verified'
  | 'sync_paused'
  | 'sync_seeding'
  | 'unavailable'
  | 'batch_too_large'
  | 'invalid_request'
  | 'snapshot_not_found'
  | 'failed'
  | 'network';

type Details = { pausedBy?: string | null; retryAfterSeconds?: number | null };

/** Why the server didn't do what the sync asked for. */
export class SyncRefusedError extends Error {
  override readonly name = 'SyncRefusedError';
  readonly reason: SyncRefusal;
  /** Which switch pauses the sync. */
  readonly pausedBy: string | null;
  /** Set while the server still prepares the account. */
  readonly retryAfterSeconds: number | null;

  constructor(reason: SyncRefusal, { pausedBy = null, retryAfterSeconds = null }: Details = {}) {
    super(`sync refused: ${reason}`);
    this.reason = reason;
    this.pausedBy = pausedBy;
    this.retryAfterSeconds = retryAfterSeconds;
  }
}

export const isSyncRefusal = (error: unknown, reason?: SyncRefusal): error is SyncRefusedError =>
  error instanceof SyncRefusedError && (reason === undefined || error.reason === reason);
