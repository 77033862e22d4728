import { accountSettings } from '@/account/accountSettings';
import { sha256Hex } from '@/base/runtime/sha256Hex';
import { isRecord, type JsonRecord, listOf } from '@/base/store/json';
import { hasOtherWords } from '@/data/body/compareWords';
import { sharedDb } from '@/data/db/sharedDb';
import type { NoteRow } from '@/data/db/types';
import { neutralEntryBody } from '@/sync/records/entryRecord';
import { wordsOf } from '@/sync/records/merge/EntryVersion';
import { syncStatusStore } from '@/sync/run/runningSync';
import { isSyncingMode } from '@/sync/run/syncCard';
import type { StoredBackup } from './readBackup';

type Text = Pick<NoteRow, 'unique_id' | 'title' | 'body' | 'image_path'>;

/**
 * Returns the other versions of entries that the restore has to add. Entries that exist here stay unchanged, so if the
 * backup has other words for one, its text becomes another version.
 */
export async function missingVersions({ payload, madeAt }: StoredBackup): Promise<unknown[]> {
  const texts = await readTexts();
  // The backup's version may be exactly the text that the entry has here.
  const isHere = ({ note_unique_id, unique_id }: JsonRecord) =>
    texts.get(note_unique_id)?.some((text) => versionOf(text).unique_id === unique_id);
  const saved = listOf(payload.otherVersions).filter((version) => isRecord(version) && !isHere(version));
  // If this device has made or restored the backup, the user has removed these words since.
  const isKnown = madeAt !== null && madeAt <= ((await accountSettings.resolveBackupBaseline()) ?? 0);
  // The sync merges the texts itself.
  if (isKnown || isSyncingMode(syncStatusStore.get())) return saved;
  const edited_at = madeAt && new Date(madeAt).toISOString();
  const others = payload.notes.filter((note) => {
    const here = texts.get(note.unique_id);
    return here && hasOtherWords(wordsOf(note), here);
  });
  return [...saved, ...others.map((note) => ({ ...versionOf(note), edited_at, created_at: edited_at }))];
}

/** Returns the texts that this device has of each entry: its own, and its other versions, even dismissed ones. */
async function readTexts(): Promise<ReadonlyMap<unknown, readonly Text[]>> {
  const texts = await sharedDb.getAllAsync<Text>(
    `SELECT unique_id, title, body, image_path FROM note WHERE deleted_at IS NULL
       UNION ALL SELECT note_unique_id, title, body, image_path FROM conflict_copy
         WHERE note_unique_id IN (SELECT unique_id FROM note WHERE deleted_at IS NULL)`,
  );
  return Map.groupBy(texts, ({ unique_id }) => unique_id);
}

/** All devices give the same text the same id, so it isn't doubled when they exchange backups. */
function versionOf(text: Text) {
  const version = { ...neutralEntryBody(wordsOf(text)), note_unique_id: text.unique_id };
  return { ...version, unique_id: sha256Hex(JSON.stringify(version)) };
}
