import { createHeldJsonKey } from '@/data/store/createHeldJsonKey';
import { isText, listOf } from '@/data/store/json';
import { StorageKeys } from '@/data/store/StorageKeys';

/** The jars that the user has been shown, by their ids. */
export const thanksStylesSeen = createHeldJsonKey<readonly string[]>({
  key: StorageKeys.THANKS_STYLES_SEEN,
  empty: [],
  sanitize: (stored) => listOf(stored).filter(isText),
  name: 'thanksStylesSeen',
});

export const markThanksStylesSeen = (ids: readonly string[]) =>
  thanksStylesSeen.update((seen) => [...new Set([...seen, ...ids])]);

type Seen = ReturnType<typeof thanksStylesSeen.snapshot>;

/** False until it is known. */
export const hasUnseenJarStyle = (
  ids: readonly string[],
  { loaded, value }: Seen,
  currentId: string,
): boolean => loaded && ids.some((id) => id !== currentId && !value.includes(id));
