import { isRecord, isText } from '@/base/store/json';

/** Returns records of a backup that refer to entries by the ids that these have on this device. */
export function withEntryIds(value: unknown, ids: ReadonlyMap<unknown, string>): unknown {
  if (ids.size === 0) return value;
  if (isText(value)) return ids.get(value) ?? value;
  if (Array.isArray(value)) return value.map((item) => withEntryIds(item, ids));
  if (!isRecord(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, item]) => [ids.get(key) ?? key, withEntryIds(item, ids)]),
  );
}
