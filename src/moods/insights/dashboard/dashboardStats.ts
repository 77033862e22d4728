import { dayKey, monthKeyOf } from '@/app/runtime/days/dayKey';
import { noonOf, shiftDay } from '@/app/runtime/days/shiftDay';
import type { DashboardNoteRow } from '@/data/db/types';
import { hourWritten, noteDay } from '@/data/entries/entryDays';
import { oncePerChange } from '@/data/entries/oncePerChange';
import { computeDailyAggregates, type DailyAggregate } from '../computeDailyAggregates';

type Rows = readonly Pick<DashboardNoteRow, 'created_at' | 'mood_word' | 'mood_bucket'>[];
type Days = readonly DailyAggregate[];

export type UserStage = 'new' | 'established';
export type MoodTrend = 'improving' | 'steady' | 'heavier';
export type WritingTime = 'morning' | 'afternoon' | 'night';

const NEW_USER_ENTRIES = 10;
const TREND_DAYS = 30;
const TREND_MIN_DAYS = 5;
const BASELINE_MIN_DAYS = 3;
const TREND_STEP = 0.2;
const BEST_DAY_MIN_DAYS = 7;
const WRITING_TIME_MIN_ENTRIES = 5;

export const getUserStage = (entries: number): UserStage =>
  entries < NEW_USER_ENTRIES ? 'new' : 'established';

/** The mood of each day on which one was chosen. */
export const moodOfDays = oncePerChange((rows: Rows): Days =>
  computeDailyAggregates(rows.filter(({ mood_word, mood_bucket }) => mood_word || mood_bucket)),
);

/** The last 30 days against the 30 before them; null while too few have a mood. */
export function calculateMoodTrend(days: Days, now: Date): MoodTrend | null {
  const recentFrom = shiftDay(dayKey(now), -TREND_DAYS);
  const earlierFrom = shiftDay(recentFrom, -TREND_DAYS);
  const recent = days.filter(({ dateStr }) => dateStr >= recentFrom);
  const earlier = days.filter(({ dateStr }) => dateStr >= earlierFrom && dateStr < recentFrom);
  if (recent.length < TREND_MIN_DAYS) return null;
  if (earlier.length < BASELINE_MIN_DAYS) return 'steady';
  const change = meanScore(recent) - meanScore(earlier);
  if (Math.abs(change) <= TREND_STEP + Number.EPSILON) return 'steady';
  return change > 0 ? 'improving' : 'heavier';
}

/** 0 for Sunday; of equally good ones the first. */
export function bestWeekday(days: Days): number | null {
  if (days.length < BEST_DAY_MIN_DAYS) return null;
  let best: { weekday: number; mean: number } | null = null;
  for (let weekday = 0; weekday < 7; weekday += 1) {
    const same = days.filter(({ dateStr }) => noonOf(dateStr).getDay() === weekday);
    if (same.length < 2) continue;
    const mean = meanScore(same);
    if (!best || mean > best.mean) best = { weekday, mean };
  }
  return best?.weekday ?? null;
}

/** When most entries are written. One that was written for another day has no time of its own. */
export function getWritingTime(rows: Rows): WritingTime | null {
  if (rows.length < WRITING_TIME_MIN_ENTRIES) return null;
  const counts: Record<WritingTime, number> = { morning: 0, afternoon: 0, night: 0 };
  for (const { created_at } of rows) {
    const hour = hourWritten(created_at);
    if (hour !== null) counts[slotOf(hour)] += 1;
  }
  const slots = ['morning', 'afternoon', 'night'] as const;
  const most = Math.max(...Object.values(counts));
  return most > 0 ? (slots.find((slot) => counts[slot] === most) ?? null) : null;
}

export function getDaysJournaledThisMonth(rows: Rows, now: Date): number {
  const month = monthKeyOf(dayKey(now));
  return new Set(rows.map(noteDay).filter((day) => day?.startsWith(month))).size;
}

function slotOf(hour: number): WritingTime {
  if (hour < 5 || hour >= 18) return 'night';
  return hour < 12 ? 'morning' : 'afternoon';
}

const meanScore = (days: Days): number =>
  days.reduce((sum, { dailyMoodScore }) => sum + dailyMoodScore, 0) / days.length;
