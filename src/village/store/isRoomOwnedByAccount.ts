import { diaryAccount } from '@/account/diary/diaryAccount';
import { getAccountKeyAsync } from '@/account/identity/accountKeyOfBearer';

/**
 * Whether the room and the coins on this device belong to the signed-in account. Also false until the user has
 * confirmed that, since the diary may be somebody else's.
 */
export async function isRoomOwnedByAccount(): Promise<boolean> {
  const account = await getAccountKeyAsync();
  return account !== null && (await diaryAccount.claim(account).catch(() => 'unasked')) === 'yes';
}
