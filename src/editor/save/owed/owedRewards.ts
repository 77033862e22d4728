import { createHeldJsonKey } from '@/data/store/createHeldJsonKey';
import { isRecord, isText } from '@/data/store/json';
import { StorageKeys } from '@/data/store/StorageKeys';

/** What an entry was begun for. */
export type EntryPurpose = { lookForwardId?: string; aboutMeStarId?: string };

const purposeOf = (stored: unknown): EntryPurpose => {
  const { lookForwardId, aboutMeStarId } = isRecord(stored) ? stored : {};
  return {
    ...(isText(lookForwardId) && { lookForwardId }),
    ...(isText(aboutMeStarId) && { aboutMeStarId }),
  };
};

/** Writings that may not have all they earn yet, by the key under which they earn coins. */
export const owedRewards = createHeldJsonKey<Readonly<Record<string, EntryPurpose>>>({
  key: StorageKeys.OWED_REWARDS,
  empty: {},
  sanitize: (stored) =>
    Object.fromEntries(
      Object.entries(isRecord(stored) ? stored : {}).map(([writing, purpose]) => [
        writing,
        purposeOf(purpose),
      ]),
    ),
  name: 'OwedRewards',
});

/**
 * Asked before a writing is first stored: if the app ends just after that, the next start gives what it has earned. A
 * storage that refuses keeps no words back.
 */
export async function oweRewards(writing: string, purpose: EntryPurpose = {}): Promise<void> {
  await owedRewards.update((owed) => ({ ...owed, [writing]: purpose })).catch(() => undefined);
}

/** The user may take the entry from its star again: it isn't linked a second time. */
export async function starIsServed(writing: string): Promise<void> {
  await owedRewards.update((owed) => {
    const { aboutMeStarId: _, ...purpose } = owed[writing] ?? {};
    return owed[writing] ? { ...owed, [writing]: purpose } : owed;
  });
}
