import { isFilledText, isRecord, parseJson } from '@/data/store/json';
import { StorageKeys } from '@/data/store/StorageKeys';
import { storedText } from '@/data/store/storedValue';
import type { SyncCursorState, SyncCursorStore } from '../engine/syncCursor';

const FROM_THE_START: SyncCursorState = { cursor: 0, epoch: null };

const stored = storedText(StorageKeys.SYNC_CURSOR);

export const storedSyncCursor: SyncCursorStore = {
  // One that can't be read isn't a new one: the run fails, instead of pulling everything anew.
  read: async () => parseSyncCursor(await stored.read()),
  async write(state) {
    if (!(await stored.set(JSON.stringify(state)))) throw new Error('The place in the sync is not stored');
  },
};

/** What is damaged starts from the beginning, which costs time and nothing else. */
export function parseSyncCursor(text: string | null): SyncCursorState {
  const state = parseJson(text ?? '');
  if (!isRecord(state) || !isPlace(state.cursor)) return FROM_THE_START;
  const epoch = isFilledText(state.epoch) ? state.epoch : null;
  if (state.fullPull === undefined) return { cursor: state.cursor, epoch };
  const seen = isRecord(state.fullPull) ? toSeen(state.fullPull.seen) : undefined;
  return seen === undefined
    ? { cursor: 0, epoch, fullPull: { seen: {} } }
    : { cursor: state.cursor, epoch, fullPull: { seen } };
}

const isPlace = (cursor: unknown): cursor is number => Number.isSafeInteger(cursor) && Number(cursor) >= 0;

function toSeen(seen: unknown): Record<string, string[]> | null | undefined {
  if (seen === null) return null;
  if (!isRecord(seen)) return undefined;
  const kinds = Object.entries(seen);
  return kinds.every((kind): kind is [string, string[]] => isTexts(kind[1]))
    ? Object.fromEntries(kinds)
    : undefined;
}

const isTexts = (list: unknown): list is string[] =>
  Array.isArray(list) && list.every((member) => typeof member === 'string');
