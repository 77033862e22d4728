import { accountSettings } from '@/account/accountSettings';
import { StorageKeys } from '@/data/store/StorageKeys';
import { storedText } from '@/data/store/storedValue';
import { type ProviderUser, signIn } from '@/platform/signIn';

export type Provider = 'apple' | 'google';

/** Whom the user has signed in with. Who signed out is an empty text. */
export type StoredAccount = { provider: Provider; id: string };

/** Whose e-mail and name are stored. */
const detailsOwner = storedText(StorageKeys.BACKUP_DETAILS_OWNER);

export async function getStoredAccountAsync(): Promise<StoredAccount | null> {
  const apple = await accountSettings.getAppleUserCredentialsAsync();
  if (apple) return { provider: 'apple', id: apple };
  const google = await accountSettings.getGoogleUserIdAsync();
  return google ? { provider: 'google', id: google } : null;
}

/** Also finds who is signed in to Google, unless the user has signed out here. */
export async function getLegacyAccountAsync(): Promise<StoredAccount | null> {
  const stored = await getStoredAccountAsync();
  if (stored) return stored;
  const user = signIn.google.current();
  if (!user || (await accountSettings.getGoogleUserIdAsync()) !== null) return null;
  await accountSettings.setGoogleUserIdAsync(user.id);
  return { provider: 'google', id: user.id };
}

/** Takes the place of any other account. */
export async function storeAccount(provider: Provider, { id, email, name }: ProviderUser): Promise<void> {
  const isSame = (await detailsOwner.get()) === id;
  // Apple tells them only once: what isn't told again still holds for the same user.
  if (email || !isSame) await accountSettings.setBackupUserEmailAsync(email);
  if (name || !isSame) await accountSettings.setBackupDisplayNameAsync(name);
  await detailsOwner.set(id);
  await accountSettings.setAppleUserCredentialsAsync(provider === 'apple' ? id : '');
  await accountSettings.setGoogleUserIdAsync(provider === 'google' ? id : '');
}

export async function forgetStoredAccount(): Promise<void> {
  await accountSettings.setAppleUserCredentialsAsync('');
  await accountSettings.setGoogleUserIdAsync('');
}

export type AccountDetails = { email: string | null; name: string | null };

export async function accountDetails({ id }: StoredAccount): Promise<AccountDetails> {
  if ((await detailsOwner.get()) !== id) return { email: null, name: null };
  const [email, name] = await Promise.all([
    accountSettings.getBackupUserEmailAsync(),
    accountSettings.getBackupDisplayNameAsync(),
  ]);
  return { email, name };
}
