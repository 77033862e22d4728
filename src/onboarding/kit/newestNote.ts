import { noteTimeKey } from '@/data/body/noteTime';

/** The entry that was created last; of several, the first in the list. */
export const newestNote = <Note extends { created_at: string | null }>(
  notes: readonly Note[],
): Note | undefined =>
  notes.reduce<Note | undefined>(
    (newest, note) =>
      !newest || noteTimeKey(note.created_at) > noteTimeKey(newest.created_at) ? note : newest,
    undefined,
  );
