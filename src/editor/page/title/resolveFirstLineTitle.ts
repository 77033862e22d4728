import { noteTimeKey } from '@/data/body/noteTime';
import { StorageKeys } from '@/data/store/StorageKeys';
import { storedNumber } from '@/data/store/storedValue';

/** Since when entries are written with their title in the first line. */
const firstLineTitleSince = storedNumber(StorageKeys.JOURNAL_V2_FIRST_LINE_TITLE_SINCE);
const FRESH_ENTRY_WINDOW_MS = 600_000;

type Opening = { flagOn: boolean; isNew: boolean };

/** Null: `resolveFirstLineTitle` has to tell. */
export const firstLineTitleAtOpen = ({ flagOn, isNew }: Opening): boolean | null =>
  flagOn ? isNew || null : false;

type Entry = Opening & { createdAt?: string | null; now?: number };

/** Whether an entry keeps its title in the first line. The first entry opened with the switch on sets the moment. */
export async function resolveFirstLineTitle(entry: Entry): Promise<boolean> {
  const { flagOn, isNew, createdAt, now = Date.now() } = entry;
  if (!flagOn) return false;
  const created = noteTimeKey(createdAt);
  let since: number | null;
  try {
    since = await firstLineTitleSince.read();
  } catch {
    return isNew;
  }
  if (since === null || since <= 0) {
    const isFresh = isNew && created > 0 && created <= now && now - created <= FRESH_ENTRY_WINDOW_MS;
    since = isFresh ? created : now;
    await firstLineTitleSince.set(since);
  }
  return isNew || (created > 0 && created >= since);
}
