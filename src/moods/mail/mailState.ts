import { isFilledText, isRecord } from '@/data/store/json';

/** The ids of the letters that were read and deleted, the newest last. */
export type NolloMailState = { read: string[]; deleted: string[] };

/** More than the letters of many years: the id of a deleted letter that falls out brings it back. */
export const MAIL_STATE_CAP = 1000;

export function sanitizeMailState(value: unknown): NolloMailState {
  const { read, deleted } = isRecord(value) ? value : {};
  return { read: ids(read), deleted: ids(deleted) };
}

/** What was read or deleted on either side stays so. */
export const mergeMailState = (local: NolloMailState, incoming: NolloMailState): NolloMailState =>
  sanitizeMailState({
    read: [...new Set([...local.read, ...incoming.read])],
    deleted: [...new Set([...local.deleted, ...incoming.deleted])],
  });

const ids = (value: unknown): string[] =>
  Array.isArray(value) ? value.filter(isFilledText).slice(-MAIL_STATE_CAP) : [];
