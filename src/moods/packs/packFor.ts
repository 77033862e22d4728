import { isFiniteNumber, isRecord } from '@/data/store/json';

/** A pack of another language counts as none. */
export function packFor<T>(
  locale: string,
  stored: unknown,
  parse: (raw: unknown, locale: string, fetchedAt: number) => T | null,
): T | null {
  if (!isRecord(stored) || stored.locale !== locale || !isFiniteNumber(stored.fetchedAt)) return null;
  return parse(stored, locale, stored.fetchedAt);
}
