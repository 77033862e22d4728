import { tokenClaims } from '@/account/identity/tokenClaims';
import { isFilledText, isRecord } from '@/data/store/json';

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
