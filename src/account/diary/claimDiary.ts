import { getAccountKeyAsync } from '../identity/accountKeyOfBearer';
import { diaryAccount } from './diaryAccount';

/**
 * Assigns this device's diary to the signed-in account if the diary is empty or has no account yet. Returns false if
 * the diary belongs to another account. In that case, it must not exchange anything with the signed-in account.
 */
export async function claimDiary(): Promise<boolean> {
  const account = await getAccountKeyAsync();
  return account === null || (await diaryAccount.claim(account)) === 'yes';
}
