import { signOutSignal } from '@/account/identity/authSession';
import type { BackupIdentity } from '@/account/identity/backupIdentity';
import type { SyncGate } from './syncRun';

export type SyncGateInputs = {
  facts: () => { syncEnabled: boolean };
  resolveIdentity: () => Promise<BackupIdentity | null>;
  hasUniqueIndexes: () => Promise<boolean>;
};

/** Whether the sync may run now, and with which token. */
export async function readSyncGate(inputs: SyncGateInputs): Promise<SyncGate> {
  if (!inputs.facts().syncEnabled) return { open: false, reason: 'sync_disabled' };
  const signedOut = signOutSignal();
  const identity = await inputs.resolveIdentity();
  if (!identity) return { open: false, reason: 'signed_out' };
  if (identity.kind !== 'firebase') return { open: false, reason: 'not_verified' };
  return (await inputs.hasUniqueIndexes())
    ? { open: true, bearer: () => (signedOut.aborted ? null : identity.token) }
    : { open: false, reason: 'no_unique_index' };
}
