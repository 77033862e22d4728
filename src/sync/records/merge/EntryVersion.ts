import { canonicalJson } from '@/data/store/canonicalJson';
import { textOr } from '@/data/store/json';
import type { ConflictCopyContent } from '@/data/dbsync/types';

export type EntryFields = { readonly [field: string]: unknown };

/** An entry as one side knows it. */
export type EntryVersion = { deleted: true } | (EntryFields & { deleted: false });

/** The words of a version that gives way, with the items on its page. */
export type EntryWords = Pick<ConflictCopyContent, 'title' | 'body' | 'image_path'>;

export type MergeOptions = {
  /** Then title and text are one piece of writing. */
  titleIsFirstLine: boolean;
};

export const sameJsonValue = (a: unknown, b: unknown): boolean =>
  a === b || (typeof a === 'object' && typeof b === 'object' && canonicalJson(a) === canonicalJson(b));

/** Devices and versions of the app write "nothing" in different ways. */
export const sameField = (a: unknown, b: unknown): boolean => sameJsonValue(blank(a), blank(b));

const blank = (value: unknown) => (value === undefined || value === '' ? null : value);

export const wordsOf = ({ title, body, image_path }: EntryFields): EntryWords => ({
  title: textOr(title, null),
  body: textOr(body, null),
  image_path: textOr(image_path, null),
});
