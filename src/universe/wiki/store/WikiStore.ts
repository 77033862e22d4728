import type { NoteRow } from '@/data/db/types';

export const WIKI_SCHEMA_VERSION = 2;

/** Something that entries tell of: a star of the universe. */
export type WikiEntity = {
  /** Its type and first name; it never changes. */
  id: string;
  /** A word of the service's, such as "person" or "place". */
  type: string;
  name: string;
  /** Other names that mean it, as `normalizeName` writes them. */
  aliases: readonly string[];
  mentionCount: number;
  /** When the newest entry that tells of it was written. */
  lastSeenAt: string;
};

/** A star in one entry. */
export type WikiMention = {
  entityId: string;
  /** The entry's own words. */
  quote: string;
  coMentionedEntityIds: readonly string[];
};

export type WikiNoteStatus = {
  state: 'done' | 'failed';
  /** Since the last success. */
  attempts: number;
  lastAttemptAt: string;
  /** Of the text that was sent. */
  contentHash: string;
};

/** A mention that the user took away, as it stood; with its star when that went, too. */
export type WikiUnlink = { mention: WikiMention; entity?: WikiEntity };

/** What the user has put right. No answer may undo it. */
export type WikiOverrides = {
  /** By star, then by entry. */
  unlinks: Readonly<Record<string, Readonly<Record<string, WikiUnlink>>>>;
  hiddenEntityIds: readonly string[];
  keptSeparatePairs?: readonly string[];
  /** By star. A star that was gone for a while gets its name back. */
  names?: Readonly<Record<string, WikiName>>;
};

type WikiName = { name: string; at: string };

export type WikiMergeRecord = { into: string; at: string };
export type StarPosition = { x: number; y: number };

/** Which entries may be read: those of the past by `mode`, and all that are written after the choice. */
export type UniverseScope = {
  mode: 'recent' | 'all' | 'chosen' | 'next';
  chosenAt: string;
  /** The entries of the past that may be read; without them, `mode` alone tells. */
  noteKeys?: readonly string[];
  /** What was written on the day of the choice, but before it: no later date makes it new. */
  sameDayKeys?: readonly string[];
};

/** All that was found in the diary. Entries go by `noteKeyOf`, and no value is ever changed in place. */
export type WikiStore = {
  schemaVersion: typeof WIKI_SCHEMA_VERSION;
  entities: Readonly<Record<string, WikiEntity>>;
  mentionsByNote: Readonly<Record<string, readonly WikiMention[]>>;
  noteStatus: Readonly<Record<string, WikiNoteStatus>>;
  positions?: Readonly<Record<string, StarPosition>>;
  overrides?: WikiOverrides;
  merges?: Readonly<Record<string, WikiMergeRecord>>;
  scope?: UniverseScope;
  updatedAt: string;
};

/** When each entry was written, by its key. */
export type NoteDates = ReadonlyMap<string, string>;

export const createEmptyWikiStore = (updatedAt: string): WikiStore => ({
  schemaVersion: WIKI_SCHEMA_VERSION,
  entities: {},
  mentionsByNote: {},
  noteStatus: {},
  updatedAt,
});

export const NO_OVERRIDES: WikiOverrides = { unlinks: {}, hiddenEntityIds: [] };

/** The service names stars by any text: every record answers to "constructor". */
export const hasStar = ({ entities }: WikiStore, id: string): boolean => Object.hasOwn(entities, id);

export const noteKeyOf = ({ unique_id, id }: Pick<NoteRow, 'unique_id' | 'id'>): string =>
  unique_id || String(id);

export const distinct = <T>(values: Iterable<T>): T[] => [...new Set(values)];

/** Another record with each member changed; undefined drops it. */
export const mapValues = <From, To>(
  record: Readonly<Record<string, From>>,
  change: (value: From, key: string) => To | undefined,
): Record<string, To> =>
  Object.fromEntries(
    Object.entries(record).flatMap(([key, value]) => {
      const changed = change(value, key);
      return changed === undefined ? [] : [[key, changed]];
    }),
  );
