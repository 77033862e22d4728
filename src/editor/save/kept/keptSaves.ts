import { database } from '@/data/db/database';
import type { NoteFields } from '@/data/db/types';
import type { NotesContextValue } from '@/data/entries/NotesContext';
import { isRecord, isText } from '@/data/store/json';
import { createHeldJsonKey } from '@/data/store/createHeldJsonKey';
import { StorageKeys } from '@/data/store/StorageKeys';
import { openEntries } from '../openEntries';
import type { EntryWrite } from '../savedFields';

/** An entry whose last save failed. */
export type KeptSave = {
  uniqueId: string;
  /** Null when it has no row yet. */
  id: number | null;
  write: EntryWrite;
  /** What only the first write of an entry stores. */
  first: NoteFields;
  /** The stored body that the save was to replace. */
  savedBody: string;
  /** Another one that was on its way when the app was left. */
  writingBody?: string;
};

type KeptSaves = Readonly<Record<string, KeptSave>>;

const isKeptSave = (value: unknown): value is KeptSave =>
  isRecord(value) && isText(value.uniqueId) && isRecord(value.write) && isRecord(value.first);

const held = createHeldJsonKey<KeptSaves>({
  key: StorageKeys.KEPT_SAVES,
  empty: {},
  sanitize: (stored) =>
    isRecord(stored)
      ? Object.fromEntries(
          Object.values(stored).flatMap((save) => (isKeptSave(save) ? [[save.uniqueId, save]] : [])),
        )
      : {},
  name: 'keptSaves',
});

const without = (saves: KeptSaves, uniqueId: string): KeptSaves =>
  Object.fromEntries(Object.entries(saves).filter(([key]) => key !== uniqueId));

/** Words that could not be stored wait here, even for the app's next start, and are written again. */
export const keptSaves = {
  load: held.load,
  subscribe: held.subscribe,
  all: (): KeptSaves => held.snapshot().value,

  keep: (save: KeptSave) => held.update((saves) => ({ ...saves, [save.uniqueId]: save })),

  /** Once the entry was written, or is open again and saves itself. */
  drop: (uniqueId: string) => held.update((saves) => without(saves, uniqueId)),
};

type Notes = Pick<NotesContextValue, 'addNewNote' | 'updateNote'>;

/** Writes what is kept; what fails stays. Gives how many entries were written. */
export async function writeKeptSaves(notes: Notes): Promise<number> {
  let written = 0;
  for (const save of Object.values(await keptSaves.load())) {
    // An open editor shows these words and saves them itself.
    if (openEntries.isOpen(save.uniqueId)) continue;
    try {
      await writeKept(save, notes);
    } catch (error) {
      console.warn('[keptSaves] an entry could not be written yet', error);
      continue;
    }
    written += 1;
    // A newer one may have taken its place meanwhile.
    await held.update((saves) => (saves[save.uniqueId] === save ? without(saves, save.uniqueId) : saves));
  }
  return written;
}

async function writeKept(save: KeptSave, notes: Notes): Promise<void> {
  const { id, uniqueId, write, first, savedBody, writingBody } = save;
  if (id === null) {
    // The app may have ended just after its first write.
    const own = await database.getNoteByUniqueId(uniqueId);
    if (own) await notes.updateNote({ id: own.id, ...write });
    else await notes.addNewNote({ ...write, ...first });
    return;
  }
  const stored = await database.getNoteById(id);
  // Deleted since.
  if (!stored) return;
  if ([savedBody, writingBody, write.body].includes(stored.body ?? ''))
    await notes.updateNote({ id, ...write });
  // Another device has written meanwhile: both texts stay.
  else await notes.addNewNote({ ...write, ...first, uniqueId: null });
}
