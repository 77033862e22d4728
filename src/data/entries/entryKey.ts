const PREFIX = 'journal:';

/** What an entry is called in the ledgers of coins and gifts. */
export const entryKeyOf = (id: string | number): string => `${PREFIX}${id}`;

/** The same for a thanks note. */
export const thanksKeyOf = (id: string): string => `thanks:${id}`;

/** The entry's id; null for a thanks note's key, or any other. */
export const entryIdOf = (key: string): string | null =>
  key.startsWith(PREFIX) ? key.slice(PREFIX.length) : null;
