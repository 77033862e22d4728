import { randomUUID } from '@/platform/random';
import { secureStorage } from '@/platform/secureStorage';
import { isRecord, isText, listOf } from '@/data/store/json';
import { forgetTexts, keepTexts } from '@/data/store/keptTexts';
import { StorageKeys } from '@/data/store/StorageKeys';
import { storedFlag, storedJson, storedNumber, storedText } from '@/data/store/storedValue';
import { SESSION_KEY } from './identity/sessionKey';

const googleUser = storedText(StorageKeys.GOOGLE_USER_ID);
const appleUser = storedText(StorageKeys.APPLE_USER_CREDENTIALS);
const email = storedText(StorageKeys.BACKUP_USER_EMAIL);
const owner = storedText(StorageKeys.BACKUP_DETAILS_OWNER);
const displayName = storedText(StorageKeys.BACKUP_DISPLAY_NAME);
const lastAutoBackup = storedNumber(StorageKeys.LAST_AUTO_BACKUP_TIME);
const autoBackup = storedFlag(StorageKeys.AUTO_BACKUP_ENABLED);
const baseline = storedNumber(StorageKeys.BACKUP_SERVER_BASELINE);
const conflictPending = storedJson(StorageKeys.BACKUP_CONFLICT_PENDING, (stored) => stored ?? null);
const backupTries = storedJson(StorageKeys.BACKUP_TRIES, (stored) => listOf(stored).filter(isText));
const withoutEntries = storedNumber(StorageKeys.BACKUP_WITHOUT_ENTRIES);
const installId = storedText(StorageKeys.BACKUP_DEVICE_INSTALL_ID);
const pathMapping = storedJson(StorageKeys.BACKUP_IMAGE_PATH_MAPPING, toTexts);

/** As many as a header has room for. */
const MOST_TRIES = 50;

/** What signing out leaves behind. */
const ACCOUNT_DETAILS = [
  StorageKeys.GOOGLE_USER_ID,
  StorageKeys.APPLE_USER_CREDENTIALS,
  StorageKeys.BACKUP_USER_EMAIL,
  StorageKeys.BACKUP_DISPLAY_NAME,
  StorageKeys.BACKUP_DETAILS_OWNER,
  StorageKeys.LAST_AUTO_BACKUP_TIME,
  StorageKeys.BACKUP_SERVER_BASELINE,
  StorageKeys.BACKUP_CONFLICT_PENDING,
  StorageKeys.BACKUP_TRIES,
  StorageKeys.BACKUP_WITHOUT_ENTRIES,
  StorageKeys.BACKUP_IMAGE_PATH_MAPPING,
];

type Account = Record<'google' | 'apple', string> & Partial<Record<'owner' | 'email' | 'name', string>>;

type KnownBackup = Partial<Record<'baseline' | 'auto' | 'withoutEntries', number | null>>;

let findingInstallId: Promise<string | null> | null = null;

export const accountSettings = {
  /** One account at a time, with what its provider has told. An empty text is none. Another one has its own backups. */
  keepAccount: ({ isAnother = false, ...account }: Account & { isAnother?: boolean }): Promise<boolean> =>
    keepTexts({
      ...(isAnother && {
        ...baseline.texts(null),
        ...lastAutoBackup.texts(null),
        ...conflictPending.texts(null),
        ...backupTries.texts(null),
        ...withoutEntries.texts(null),
      }),
      ...googleUser.texts(account.google),
      ...appleUser.texts(account.apple),
      ...(account.owner !== undefined && owner.texts(account.owner)),
      ...(account.email !== undefined && email.texts(account.email)),
      ...(account.name !== undefined && displayName.texts(account.name)),
    }),
  /** Whose e-mail and name are stored. */
  getBackupDetailsOwnerAsync: owner.get,
  getGoogleUserIdAsync: googleUser.get,
  setGoogleUserIdAsync: googleUser.set,
  getAppleUserCredentialsAsync: appleUser.get,
  getBackupUserEmailAsync: email.get,
  getBackupDisplayNameAsync: displayName.get,
  forgetDeletedAccountDetailsAsync: () => forgetTexts(ACCOUNT_DETAILS),

  getLastAutoBackupTimeAsync: lastAutoBackup.get,
  setLastAutoBackupTimeAsync: lastAutoBackup.set,
  getAutoBackupEnabledAsync: autoBackup.get,
  setAutoBackupEnabledAsync: autoBackup.set,
  getBackupServerBaselineAsync: baseline.get,
  setBackupServerBaselineAsync: baseline.set,
  getBackupConflictPendingAsync: conflictPending.get,
  setBackupConflictPendingAsync: conflictPending.set,
  /** The time of the last backup sent or restored here, if it holds no entries; 0 until the server has told it. */
  getBackupWithoutEntriesAsync: withoutEntries.get,
  setBackupWithoutEntriesAsync: withoutEntries.set,
  /** What this device knows of the last backup; nothing is left to decide about it. */
  knowLastBackup: (known: KnownBackup): Promise<boolean> =>
    keepTexts({
      ...(known.withoutEntries !== undefined && withoutEntries.texts(known.withoutEntries)),
      ...(known.baseline !== undefined && baseline.texts(known.baseline)),
      ...(known.auto !== undefined && lastAutoBackup.texts(known.auto)),
      ...conflictPending.texts(null),
      ...backupTries.texts(null),
    }),
  hasBackupTriesAsync: async (): Promise<boolean> => (await backupTries.get()).length > 0,
  /** Gives a new backup its id, before those of the earlier ones that nobody has answered. */
  async addBackupTry(): Promise<string[]> {
    const tries = [randomUUID(), ...(await backupTries.get())].slice(0, MOST_TRIES);
    await backupTries.set(tries);
    return tries;
  },
  /** From the media's key to its path on the server. */
  getBackupImagePathMappingAsync: pathMapping.get,
  setBackupImagePathMappingAsync: (mapping: Record<string, string>) => pathMapping.set(mapping),
  clearBackupImagePathMappingAsync: () => pathMapping.set(null),

  /** Null while the id can't be kept. Calls at the same time share one answer. */
  getDeviceInstallIdAsync(): Promise<string | null> {
    findingInstallId ??= findInstallId().finally(() => {
      findingInstallId = null;
    });
    return findingInstallId;
  },
};

/** Made in this run. A full storage doesn't keep it, and who signs in meanwhile stays signed in. */
let newInstallId: string | undefined;

async function findInstallId(): Promise<string | null> {
  try {
    const stored = await installId.read();
    if (stored) return stored;
    // Deleting the app ends its session: an older one would bring the diary back without sign-in or PIN.
    if (!newInstallId && secureStorage.outlivesApp) await secureStorage.remove(SESSION_KEY);
  } catch {
    return null;
  }
  newInstallId ??= randomUUID();
  return (await installId.set(newInstallId)) ? newInstallId : null;
}

function toTexts(stored: unknown): Record<string, string> {
  if (!isRecord(stored)) return {};
  return Object.fromEntries(
    Object.entries(stored).filter((pair): pair is [string, string] => isText(pair[1])),
  );
}
