import { crash } from '@/platform/crash';

const BLOCKING_EVENTS = new Map([
  ['backup_failed', 'error'],
  ['auto_backup_failed', 'error'],
  ['restore_failed', 'error'],
  ['note_save_failed', 'error'],
  ['create_note_failed', 'error'],
  ['database_failed', 'error'],
  ['data_context_load_failed', 'error'],
]);

let blockedBy: string | null = null;

/**
 * After some events, such as a failed backup, the app must not ask for a store review until it is started again.
 * Returns the reason if `event` is one of these, and null otherwise.
 */
export const reviewBlockFor = (event: string, _params?: object): string | null =>
  BLOCKING_EVENTS.get(event) ?? null;

export function blockReviewForSession(reason: string) {
  blockedBy ??= reason;
}

export async function blockReviewIfLastLaunchCrashed() {
  const crashed = await crash.crashedLastRun().catch(() => false);
  if (crashed) blockReviewForSession('error');
}

export const reviewSessionBlockedBy = () => blockedBy;

export const isReviewBlockedForSession = () => blockedBy !== null;

export function resetReviewSessionGuard() {
  blockedBy = null;
}
