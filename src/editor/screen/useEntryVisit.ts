import { useEffect, useEffectEvent, useState } from 'react';
import { decodeNoteText } from '@/data/body/noteText';
import { DEFAULT_GROUP_ID } from '@/data/db/defaults';
import type { NoteRow } from '@/data/db/types';
import { useNotes } from '@/data/entries/NotesContext';
import { device } from '@/platform/device';
import { createOpenEntry, type EntryVisit } from './createOpenEntry';
import { readPageItems } from './entryFields';
import type { EntryFields } from './OpenEntry';

export type VisitStart = {
  isNew: boolean;
  opened: EntryFields;
  /** The stored row; none for a new entry. */
  openedRow: NoteRow | null;
};

/** The state of the entry for as long as its screen stands; null until its page is ready to be drawn. */
export function useEntryVisit({ isNew, opened, openedRow }: VisitStart): EntryVisit | null {
  const [visit, setVisit] = useState<EntryVisit | null>(null);
  const { noteGroups, ...notes } = useNotes();

  const open = useEffectEvent((openedPage: string) => {
    const storedPageItems = openedRow?.image_path ?? null;
    const folder = noteGroups.find(({ id }) => id === openedRow?.group_id);
    return createOpenEntry({
      isNew,
      opened,
      openedRow: openedRow && { ...openedRow, folder_unique_id: folder?.unique_id ?? null },
      openedPage,
      storedPageItems,
      canReadPageItems: readPageItems(storedPageItems) !== null,
      defaults: {
        groupId: noteGroups.find(({ group_order }) => group_order === 0)?.id ?? DEFAULT_GROUP_ID,
        backgroundId: null,
      },
      notes,
      onLanded: () => undefined,
      onFailed: (error) => console.error('The entry was not saved', error),
    });
  });

  useEffect(() => {
    let isGone = false;
    async function prepare() {
      const { html } = await decodeNoteText(opened.body, device.platform === 'ios');
      if (!isGone) setVisit(open(html));
    }
    void prepare();
    return () => {
      isGone = true;
    };
  }, [opened.body]);

  return visit;
}
