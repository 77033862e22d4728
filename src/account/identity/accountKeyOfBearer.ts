import { isFilledText, isRecord } from '@/data/store/json';
import { getBackupIdentity } from './backupIdentity';
import { tokenClaims } from './tokenClaims';

const OUTSIDE_SIGN_INS = ['google.com', 'apple.com'];

/** Tells the accounts apart on this device; it proves nothing. Null for what isn't an identity's token. */
export function accountKeyOfBearer(bearer: string): string | null {
  const { firebase, user_id, sub } = tokenClaims(bearer);
  // The same person may get a new account id, but not another one at Google or Apple.
  if (isRecord(firebase) && isRecord(firebase.identities)) {
    const provider = OUTSIDE_SIGN_INS.find((id) => id === firebase.sign_in_provider);
    const ids = provider && firebase.identities[provider];
    if (Array.isArray(ids) && isFilledText(ids[0])) return ids[0];
  }
  return [user_id, sub].find(isFilledText) ?? null;
}

/** The key of the account that is signed in now. */
export async function getAccountKeyAsync(): Promise<string | null> {
  const identity = await getBackupIdentity();
  return identity?.kind === 'firebase' ? accountKeyOfBearer(identity.token) : null;
}
