import { secureStorage } from '@/platform/secureStorage';
import { SESSION_KEY } from './sessionKey';

export type BackupIdentity = { kind: 'firebase' | 'legacy'; token: string } | { kind: 'none' };

/** Who the user is to the maker's server; null when nobody is signed in. Never rejects. */
// TODO: the sign-in that puts a token here, and renews it.
export async function getBackupIdentity(): Promise<BackupIdentity | null> {
  const token = await secureStorage.get(SESSION_KEY).catch(() => null);
  return token ? { kind: 'firebase', token } : null;
}
