import { createHeldJsonKey } from '@/data/store/createHeldJsonKey';
import { isText, listOf } from '@/data/store/json';
import { StorageKeys } from '@/data/store/StorageKeys';

/**
 * Entries that have yet to get their comment, because nobody could be asked so far. One that was asked for in vain goes
 * behind the others: it may be too long for a slow model each time.
 */
export const waitingWishes = createHeldJsonKey<readonly string[]>({
  key: StorageKeys.NOLLO_COMMENTS_WAITING,
  empty: [],
  sanitize: (value) => listOf(value).filter(isText),
  name: 'WaitingComments',
});

export async function setWaiting(noteUniqueId: string, isWaiting: boolean): Promise<void> {
  const waiting = await waitingWishes.read();
  if (isWaiting ? waiting.at(-1) === noteUniqueId : !waiting.includes(noteUniqueId)) return;
  await waitingWishes.update((ids) => {
    const others = ids.filter((id) => id !== noteUniqueId);
    return isWaiting ? [...others, noteUniqueId] : others;
  });
}

export const forgetWishes = () => waitingWishes.update(() => []);
