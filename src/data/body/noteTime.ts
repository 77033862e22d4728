type Dated = { created_at?: string | null };

/** When an entry was written, in milliseconds; 0 when it isn't known. */
export const noteTimeKey = (createdAt: string | null | undefined): number =>
  (createdAt && Date.parse(createdAt)) || 0;

export function sortNotesByDate<Note extends Dated>(notes: readonly Note[], newestFirst = false): Note[] {
  const sign = newestFirst ? -1 : 1;
  return notes
    .map((note) => ({ note, time: noteTimeKey(note.created_at) }))
    .toSorted((a, b) => sign * (a.time - b.time))
    .map(({ note }) => note);
}

/** An entry written for a past day, which has no time of day. */
export const isMidnightBackfill = (date: Date): boolean =>
  date.getHours() + date.getMinutes() + date.getSeconds() + date.getMilliseconds() === 0;
