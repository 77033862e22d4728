import { accountSettings } from '@/account/accountSettings';
import { type ProviderUser, signIn } from '@/platform/signIn';

export type Provider = 'apple' | 'google';

/** Whom the user has signed in with. Who signed out is an empty text. */
export type StoredAccount = { provider: Provider; id: string };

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

/** Takes the place of any other account. False when the device refuses. */
export async function storeAccount(provider: Provider, { id, email, name }: ProviderUser): Promise<boolean> {
  const isSame = (await detailsOwner()) === id;
  return accountSettings.keepAccount({
    apple: '',
    google: '',
    [provider]: id,
    owner: id,
    isAnother: !isSame,
    // Apple tells them only once: what isn't told again still holds for the same user.
    ...((email || !isSame) && { email: email ?? '' }),
    ...((name || !isSame) && { name: name ?? '' }),
  });
}

export async function forgetStoredAccount(): Promise<void> {
  await accountSettings.keepAccount({ apple: '', google: '' });
}

export type AccountDetails = { email: string | null; name: string | null };

export async function accountDetails({ id }: StoredAccount): Promise<AccountDetails> {
  if ((await detailsOwner()) !== id) return { email: null, name: null };
  const [email, name] = await Promise.all([
    accountSettings.getBackupUserEmailAsync(),
    accountSettings.getBackupDisplayNameAsync(),
  ]);
  return { email: email || null, name: name || null };
}

/** Whose e-mail, name and backups are known here. Older versions didn't say: they are of the account that is stored. */
const detailsOwner = async (): Promise<string | null> =>
  (await accountSettings.getBackupDetailsOwnerAsync()) ?? (await getStoredAccountAsync())?.id ?? null;
