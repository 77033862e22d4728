import { isRecord, parseJson, type JsonRecord } from '@/data/store/json';

/** What can be read of a stored JSON object; the fallback for anything else. */
export function salvageJson<T, Fallback>(
  stored: string | null | undefined,
  fallback: Fallback,
  read: (value: JsonRecord) => T,
): T | Fallback {
  const value = parseJson(stored ?? '');
  return isRecord(value) ? read(value) : fallback;
}
