import { diaryAccount } from '@/account/diary/diaryAccount';
import { getAccountKeyAsync } from '@/account/identity/accountKeyOfBearer';

/**
 * Whether the room on this device and its coins are those of the account that is signed in. False also until the user
 * has said so: the diary may be somebody else's.
 */
export async function isHomeHere(): Promise<boolean> {
  const account = await getAccountKeyAsync();
  return account !== null && (await diaryAccount.claim(account).catch(() => 'unasked')) === 'yes';
}
