import { accountSettings } from '@/account/accountSettings';
import { setAutoBackupEnabled } from '../backup/auto/autoBackup';
import { signOutOfAccount } from '../signin/signOutOfAccount';

/** Leaves nothing of the account on this device; the diary stays. */
export async function signOutOfDeletedAccount(): Promise<void> {
  await signOutOfAccount();
  await accountSettings.forgetDeletedAccountDetailsAsync();
  await setAutoBackupEnabled(false);
}
