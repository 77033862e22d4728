import { type EntryVersion, type EntryWords, type MergeOptions, wordsOf } from './EntryVersion';
import {
  type FirstSyncDecision,
  firstSyncDecision,
  type FirstSyncFacts,
  UNKNOWN_FIRST_SYNC_FACTS,
} from './firstSyncDecision';
import { mergeEntry, sameEntry } from './mergeEntry';

/** The words of the version that gives way. */
type Copy = { from: 'server' | 'local'; content: EntryWords };

export type EntryResolution = { copy: Copy | null; firstSync?: FirstSyncDecision | 'same' } & (
  | { outcome: 'local' }
  | { outcome: 'server' | 'merged'; entry: EntryVersion }
);

/** `base` is the last version that both sides shared; null when none is known. */
export function resolveEntryConflict(
  base: EntryVersion | null,
  local: EntryVersion,
  server: EntryVersion,
  options: MergeOptions,
  facts: FirstSyncFacts = UNKNOWN_FIRST_SYNC_FACTS,
): EntryResolution {
  if (!base) return resolveWithoutBase(local, server, options, facts);
  const { entry, conflictCopy } = mergeEntry(base, local, server, options);
  if (conflictCopy) return { outcome: 'merged', entry, copy: { from: 'server', content: conflictCopy } };
  if (sameEntry(entry, server, options)) return { outcome: 'server', entry, copy: null };
  if (sameEntry(entry, local, options)) return { outcome: 'local', copy: null };
  return { outcome: 'merged', entry, copy: null };
}

function resolveWithoutBase(
  local: EntryVersion,
  server: EntryVersion,
  options: MergeOptions,
  facts: FirstSyncFacts,
): EntryResolution {
  const takeServer = { outcome: 'server', entry: server } as const;
  if (sameEntry(local, server, options)) return { ...takeServer, copy: null, firstSync: 'same' };
  const firstSync = firstSyncDecision(facts);
  if (firstSync === 'server') return { ...takeServer, copy: null, firstSync };
  if (firstSync === 'local') return { outcome: 'local', copy: null, firstSync };
  if (local.deleted) return { ...takeServer, copy: null, firstSync };
  if (server.deleted) return { outcome: 'local', copy: null, firstSync };
  return { ...takeServer, copy: { from: 'local', content: wordsOf(local) }, firstSync };
}
