import type { LetterFact } from '@/recap/model/RecapModel';
import type { CoverLook } from '@/recap/library/libraryVolumes';
import type { MoodBucket, MoodWord } from '@/moods/words/moodWords';
import type { CollectionCard } from '@/thanks/print/collection/paginateCollection';

export type BookPicture = { uri: string; isDrawing: boolean };

/** An entry as the book tells it. */
export type BookEntry = {
  id: string;
  /** When it was made, in milliseconds. */
  at: number;
  day: string;
  title: string;
  text: string;
  words: number;
  pictures: readonly BookPicture[];
  mood: MoodWord | null;
  /** The sticker that it wears. */
  stickerId: number | null;
  /** The first one that lies on its page. */
  placedSticker: PlacedSticker | null;
};

export type PlacedSticker = { fileName: unknown; fromServer: boolean };

/** An entry, or a part of a long one, on its place. */
export type EntryBlock = {
  entry: BookEntry;
  text: string;
  /** The entry began on a page before. */
  continued: boolean;
  photos: number;
  /** Of the place that they share. */
  photoHeight: number;
  hasSticker: boolean;
  /** On which side of the words the photos stand. */
  photoSide: 'start' | 'end';
  /** Photos alone stand below their day, in one column, beside another entry of that kind. */
  isColumn?: true;
  top: number;
  height: number;
};

/** A day with entries. */
export type CalendarDay = { day: string; stickerId: number; bucket: MoodBucket | null };
export type MonthCalendar = { monthKey: string; days: readonly CalendarDay[] };
/** Nothing was written in a month that rests, though the user was there. */
export type YearMonth = MonthCalendar & { rests: boolean };

/** A sentence of the page that tells the time in a few words. */
export type BookFact =
  /** `days` are listed while they are few. */
  | { kind: 'days'; count: number; days: readonly string[] }
  | { kind: 'thanks' | 'photos' | 'allDays'; count: number }
  | { kind: 'mood'; mood: MoodWord }
  | { kind: 'night' }
  | { kind: 'longest'; day: string }
  | { kind: 'busiest'; monthKey: string };

export type BookSheet =
  | { kind: 'cover'; look: CoverLook; room: string | null }
  | { kind: 'back' }
  | { kind: 'words'; facts: readonly BookFact[]; glance: MonthCalendar | null }
  | { kind: 'moodcal'; calendar: MonthCalendar; legend: readonly { mood: MoodWord; days: number }[] }
  | { kind: 'moodyear'; months: readonly YearMonth[] }
  | {
      kind: 'opener';
      calendar: MonthCalendar;
      entries: number;
      thanks: number;
      topMood: MoodWord | null;
    }
  | { kind: 'quotes' | 'entries'; blocks: readonly EntryBlock[] }
  /** A short one holds a single row, and the cat. */
  | { kind: 'thanks'; layout: 'short' | 'first' | 'more'; monthKey: string; cards: readonly CollectionCard[] }
  | { kind: 'room'; file: string }
  | { kind: 'letter'; facts: readonly LetterFact[]; busiestMonth: string | null; hasRoom: boolean };

export type BookPage = {
  sheet: BookSheet;
  /** The month or year above the page. */
  header: string | null;
  /** From 1. */
  number: number;
};

/** One volume. */
export type BookPlan = {
  period: 'month' | 'year';
  key: string;
  /** Null for a book that isn't split. */
  volume: 1 | 2 | null;
  firstMonth: string;
  lastMonth: string;
  pages: readonly BookPage[];
  counts: { entries: number; thanks: number; photos: number };
  /** A long book has smaller photos. */
  dense: boolean;
  madeAt: Date;
};
