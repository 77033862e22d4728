import type { NoteRow } from '@/data/db/types';
import type { RoomSnapshotRecord } from '@/data/snapshots/RoomSnapshotRecord';
import type { MoodBucket, MoodWord } from '@/moods/words/moodWords';
import type { ThanksNote } from '@/thanks/store/ThanksNote';
import type { RecapPeriod } from '../calendar/recapCalendar';

/** An entry that holds something. */
export type RecapEntry = {
  note: NoteRow;
  /** When it was made, in milliseconds. */
  at: number;
  day: string;
  /** Null for one that has no time of day. */
  hour: number | null;
};

/** A day with entries. */
export type RecapDay = {
  day: string;
  /** The latest sticker that an entry of the day wears. */
  stickerId: number | null;
  /** The day's latest entry, and its time of day if it has one. */
  noteId: string | null;
  time: Date | null;
  entries: number;
};

type RecapSlip = Pick<ThanksNote, 'uniqueId' | 'text' | 'localDate' | 'colorToken'>;

export type LetterFact =
  | { kind: 'days' | 'thanks' | 'photos' | 'entryPhotos'; count: number }
  | { kind: 'mood'; mood: MoodWord }
  | { kind: 'night' };

export type RecapCardKind =
  | 'cover'
  | 'calendar'
  | 'days'
  | 'thanks'
  | 'mood'
  | 'numbers'
  | 'room'
  | 'months'
  | 'persona'
  | 'letter';

export type RecapPersona =
  | 'nightWriter'
  | 'cozyHomebody'
  | 'steadyKeeper'
  | 'bigHeart'
  | 'smallMoments'
  | 'roomDecorator'
  | 'honestHeart'
  | 'slowSteady';

/** The size of an entry. */
export type RecapEntryMeasure = { words: number; photos: number; stickers: number };

/** A month in the look back at a year. */
export type RecapMonth = { key: string; days: number; stickerId: number | null };

/** All that a look back tells. */
export type RecapModel = {
  period: RecapPeriod;
  key: string;
  from: Date;
  /** Now, while the period still runs. */
  until: Date;
  empty: boolean;
  cards: readonly RecapCardKind[];
  entries: number;
  writingDays: number;
  days: readonly RecapDay[];
  thanks: { count: number; slips: readonly RecapSlip[]; colorTokens: readonly string[] };
  room: {
    photos: number;
    latest: RoomSnapshotRecord | null;
    /** The very first one, whenever that was. */
    first: RoomSnapshotRecord | null;
  };
  moods: {
    /** Entries with a mood, the days that have one, and how many different ones there are. */
    picks: number;
    pickDays: number;
    distinct: number;
    top: readonly { mood: MoodWord; count: number }[];
    /** The one that was there most often; none while two share the first place. */
    leading: MoodWord | null;
    topBucket: MoodBucket | null;
  };
  numbers: RecapEntryMeasure & {
    longestDay: { day: string; words: number } | null;
    night: number;
    timed: number;
    mostlyNight: boolean;
  };
  persona: RecapPersona;
  letterFacts: readonly LetterFact[];
  hasBook: boolean;
  /** Empty for a month. */
  months: readonly RecapMonth[];
  busiestMonth: string | null;
};
