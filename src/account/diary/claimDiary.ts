import { getAccountKeyAsync } from '../identity/accountKeyOfBearer';
import { diaryAccount } from './diaryAccount';

/**
 * Assigns the diary on this device to the signed-in account if it is empty or has no account yet. Returns false if it
 * belongs to another account. In that case, nothing may be sent from the diary to the signed-in account or back.
 */
export async function claimDiary(): Promise<boolean> {
  const account = await getAccountKeyAsync();
  return account === null || (await diaryAccount.claim(account)) === 'yes';
}
