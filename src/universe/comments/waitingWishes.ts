import { createHeldJsonKey } from '@/data/store/createHeldJsonKey';
import { isText, listOf } from '@/data/store/json';
import { StorageKeys } from '@/data/store/StorageKeys';

/** Entries that have yet to get their comment, because nobody could be asked so far: the oldest first. */
export const waitingWishes = createHeldJsonKey<readonly string[]>({
  key: StorageKeys.NOLLO_COMMENTS_WAITING,
  empty: [],
  sanitize: (value) => listOf(value).filter(isText),
  name: 'WaitingComments',
});

export async function setWaiting(noteUniqueId: string, isWaiting: boolean): Promise<void> {
  if ((await waitingWishes.read()).includes(noteUniqueId) === isWaiting) return;
  await waitingWishes.update((ids) => {
    const others = ids.filter((id) => id !== noteUniqueId);
    return isWaiting ? [...others, noteUniqueId] : others;
  });
}

export const forgetWishes = () => waitingWishes.update(() => []);
