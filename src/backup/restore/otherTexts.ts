import { accountSettings } from '@/account/accountSettings';
import { sha256Hex } from '@/base/runtime/sha256Hex';
import { isRecord, type JsonRecord, listOf } from '@/base/store/json';
import { hasOtherWords } from '@/data/body/compareWords';
import { sharedDb } from '@/data/db/sharedDb';
import type { NoteRow } from '@/data/db/types';
import { neutralEntryBody } from '@/sync/records/entryRecord';
import { wordsOf } from '@/sync/records/merge/EntryVersion';
import { samePageItemsRecord } from '@/sync/records/merge/pageItemsRecord';
import { syncStatusStore } from '@/sync/run/runningSync';
import { isSyncingMode } from '@/sync/run/syncCard';
import type { StoredBackup } from './readBackup';

type Text = Pick<NoteRow, 'unique_id' | 'title' | 'body' | 'image_path'>;

/** Returns the texts that this device has of each entry: its own, and its other versions, even dismissed ones. */
export async function readTexts(): Promise<ReadonlyMap<unknown, readonly Text[]>> {
  const texts = await sharedDb.getAllAsync<Text>(
    `SELECT unique_id, title, body, image_path FROM note WHERE deleted_at IS NULL
       UNION ALL SELECT note_unique_id, title, body, image_path FROM conflict_copy
         WHERE note_unique_id IN (SELECT unique_id FROM note WHERE deleted_at IS NULL)`,
  );
  return Map.groupBy(texts, ({ unique_id }) => unique_id);
}

/** Whether these texts have all words of another one, and one of them has its page items. */
export const includeText = (texts: readonly Text[] = [], other: JsonRecord): boolean =>
  texts.some(({ image_path }) => samePageItemsRecord(image_path, other.image_path)) &&
  !hasOtherWords(wordsOf(other), texts);

/**
 * Returns the versions of entries that are missing here. Entries that exist here stay unchanged, so if the backup has
 * other words for one, its text becomes another version.
 */
export async function missingVersions({ payload, madeAt }: StoredBackup): Promise<unknown[]> {
  const texts = await readTexts();
  const saved = listOf(payload.otherVersions).filter(
    (version) => isRecord(version) && !includeText(texts.get(version.note_unique_id), version),
  );
  // If this device has made or restored the backup, the user has removed these words since.
  const isKnown = madeAt !== null && madeAt <= ((await accountSettings.resolveBackupBaseline()) ?? 0);
  // The sync merges the texts itself.
  if (isKnown || isSyncingMode(syncStatusStore.get())) return saved;
  const edited_at = madeAt && new Date(madeAt).toISOString();
  const others = payload.notes.flatMap((note) => {
    const here = texts.get(note.unique_id);
    if (!here || !hasOtherWords(wordsOf(note), here)) return [];
    const version = { ...neutralEntryBody(wordsOf(note)), note_unique_id: note.unique_id };
    // All devices give it the same id, so it isn't doubled when they exchange backups.
    return { ...version, unique_id: sha256Hex(JSON.stringify(version)), edited_at, created_at: edited_at };
  });
  return [...saved, ...others];
}
