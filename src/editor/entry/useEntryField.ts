import { useSyncExternalStore } from 'react';
import type { EntryFields, OpenEntry } from './OpenEntry';

/** Draws again only when this field changes, not with every letter that is typed. */
export function useEntryField<Name extends keyof EntryFields>(
  { fields }: Pick<OpenEntry, 'fields'>,
  name: Name,
): EntryFields[Name] {
  const read = () => fields.get()[name];
  return useSyncExternalStore(fields.subscribe, read, read);
}
