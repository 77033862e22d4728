import { isBlankNote } from '@/data/body/isBlankNote';
import { isMidnightBackfill, noteTimeKey } from '@/data/body/noteTime';
import type { NoteRow } from '@/data/db/types';
import { noteDay } from '@/data/entries/entryDays';
import { dayKey } from '@/app/runtime/dayKey';
import { moodWordOf, type MoodWord } from '@/moods/words/moodWords';
import { slotOfHour, type DaySlot } from './slotOfHour';

export type StatsPeriod = 'month' | 'all';
type Entry = Pick<NoteRow, 'title' | 'body' | 'image_path' | 'created_at'> &
  Partial<Pick<NoteRow, 'mood_id' | 'mood_word'>>;

export type StickerUse = { id: number; count: number; lastUsed: number };
export type MoodUse = { mood: MoodWord; count: number; lastUsed: number };

export type StreakStats = {
  entries: number;
  /** Most used first, then latest first. */
  stickers: { top: StickerUse[]; byRecency: StickerUse[]; allOnce: boolean };
  moods: MoodUse[];
};

const MONTH = 'yyyy-mm'.length;

/** The written entries of a period, up to now. */
export function entriesOf<Row extends Entry>(
  notes: readonly Row[],
  period: StatsPeriod,
  now: Date,
): readonly Row[] {
  const today = dayKey(now);
  const month = today.slice(0, MONTH);
  return notes.filter((note) => {
    const day = noteDay(note);
    return day && day <= today && (period === 'all' || day.startsWith(month)) && !isBlankNote(note);
  });
}

export function computeStreakStats(input: {
  notes: readonly Entry[];
  period: StatsPeriod;
  now: Date;
  isKnownSticker: (id: number) => boolean;
}): StreakStats {
  const entries = entriesOf(input.notes, input.period, input.now);
  const stickers = countUses(entries, ({ mood_id: id }) =>
    id && id > 0 && input.isKnownSticker(id) ? id : undefined,
  ).map(({ of, ...use }) => ({ id: of, ...use }));
  return {
    entries: entries.length,
    stickers: {
      top: stickers,
      byRecency: stickers.toSorted((one, other) => other.lastUsed - one.lastUsed),
      allOnce: stickers.every(({ count }) => count === 1),
    },
    moods: countUses(entries, (note) => moodWordOf(note.mood_word)).map(({ of, ...use }) => ({
      mood: of,
      ...use,
    })),
  };
}

function countUses<Thing>(entries: readonly Entry[], thingOf: (note: Entry) => Thing | undefined) {
  const uses = new Map<Thing, { count: number; lastUsed: number }>();
  for (const note of entries) {
    const thing = thingOf(note);
    if (thing === undefined) continue;
    const use = uses.get(thing) ?? { count: 0, lastUsed: 0 };
    uses.set(thing, {
      count: use.count + 1,
      lastUsed: Math.max(use.lastUsed, noteTimeKey(note.created_at)),
    });
  }
  return Array.from(uses, ([of, use]) => ({ of, ...use })).toSorted(
    (one, other) => other.count - one.count || other.lastUsed - one.lastUsed,
  );
}

export type WritingRhythm = {
  /** By weekday, 0 for Sunday. */
  counts: number[];
  topWeekday: number | null;
  /** The usual time of day, and its most common hour; null while no entry tells. */
  slot: DaySlot | null;
  hour: number | null;
};

/** When the user writes. */
export function computeWritingRhythm(notes: readonly Entry[], now: Date): WritingRhythm {
  const counts = Array.from({ length: 7 }, () => 0);
  const hours = Array.from({ length: 24 }, () => 0);
  for (const note of entriesOf(notes, 'all', now)) {
    const time = new Date(noteTimeKey(note.created_at));
    counts[time.getDay()] = (counts[time.getDay()] ?? 0) + 1;
    if (!isMidnightBackfill(time)) hours[time.getHours()] = (hours[time.getHours()] ?? 0) + 1;
  }
  const slots = new Map<DaySlot, number>();
  hours.forEach((count, hour) => slots.set(slotOfHour(hour), (slots.get(slotOfHour(hour)) ?? 0) + count));
  const [slot] = Array.from(slots).toSorted(([, one], [, other]) => other - one);
  return {
    counts,
    topWeekday: indexOfMost(counts),
    slot: slot && slot[1] > 0 ? slot[0] : null,
    hour: indexOfMost(hours),
  };
}

function indexOfMost(counts: readonly number[]): number | null {
  const most = Math.max(...counts);
  return most > 0 ? counts.indexOf(most) : null;
}
