import { isBlankNote } from '@/data/body/isBlankNote';
import type { NoteRow } from '@/data/db/types';
import type { DayBuckets } from '@/data/entries/entryDays';
import { moodWordOf, type MoodWord } from '@/moods/words/moodWords';
import { DEFAULT_COVER_STICKER_ID } from '@/streaks/days/coverSticker';
import { dayKey } from '@/app/runtime/days/dayKey';
import { shiftDay } from '@/app/runtime/days/shiftDay';

export type MoodDays = { word: MoodWord; days: number };

/** A written entry's sticker wins over that of a newer empty one. */
export function dayCoverStickerId(entries: readonly NoteRow[]): number | null {
  if (entries.length === 0) return null;
  const worn = entries.filter((note) => (note.mood_id ?? 0) > 0);
  const cover = worn.find((note) => !isBlankNote(note)) ?? worn[0];
  return cover?.mood_id ?? DEFAULT_COVER_STICKER_ID;
}

export const noteMoodWord = (note: Pick<NoteRow, 'mood_word'>): MoodWord | null =>
  moodWordOf(note.mood_word) ?? null;

export const dayMoodWord = (entries: readonly NoteRow[]): MoodWord | null =>
  dayMoods(entries)[0]?.word ?? null;

/** Each mood once, with the first entry that has it. */
export function dayMoods(entries: readonly NoteRow[]): { word: MoodWord; note: NoteRow }[] {
  const moods = new Map<MoodWord, NoteRow>();
  for (const note of entries) {
    const word = noteMoodWord(note);
    if (word && !moods.has(word)) moods.set(word, note);
  }
  return Array.from(moods, ([word, note]) => ({ word, note }));
}

export function daysOfMonth(year: number, monthIndex: number): string[] {
  const count = new Date(year, monthIndex + 1, 0).getDate();
  return Array.from({ length: count }, (_, at) => dayKey(new Date(year, monthIndex, at + 1, 12)));
}

/** The moods of most days; of two equal ones the one that came later. */
export function monthMoodTally(buckets: DayBuckets, year: number, monthIndex: number, limit = 3): MoodDays[] {
  const tally = new Map<MoodWord, { days: number; last: string }>();
  for (const day of daysOfMonth(year, monthIndex)) {
    const word = dayMoodWord(buckets.get(day) ?? []);
    if (word) tally.set(word, { days: (tally.get(word)?.days ?? 0) + 1, last: day });
  }
  return Array.from(tally)
    .toSorted(([, one], [, other]) => other.days - one.days || (other.last > one.last ? 1 : -1))
    .slice(0, limit)
    .map(([word, { days }]) => ({ word, days }));
}

export function dayTense(day: string, today: string): 'past' | 'today' | 'future' {
  if (day === today) return 'today';
  return day < today ? 'past' : 'future';
}

export const isWithinYearAhead = (day: string, today: string): boolean =>
  day > today && day <= shiftDay(today, 365);
