// What somebody did, and what the app has to show for it by the rules that it tells its users.
import { dayIn, shiftDay } from './localTime.ts';

export type Life = {
  began: string;
  /** Logs keep their streak over a missed day, and embers bring it back. */
  hasFire: boolean;
  entries: { day: string; moment: string }[];
  /** Days that were saved with coins. */
  saved: string[];
  rests: { from: string; to?: string }[];
  purse: { day: string; what: string; coins: number }[];
  stickers: number;
};

export const newLife = (began: string, hasFire: boolean): Life => ({
  began,
  hasFire,
  entries: [],
  saved: [],
  rests: [],
  purse: [],
  stickers: 0,
});

export const coinsOf = ({ purse }: Life): number => purse.reduce((sum, { coins }) => sum + coins, 0);

export const hasWrittenOn = ({ entries }: Life, day: string): boolean =>
  entries.some((entry) => entry.day === day);

/** The entries stand on the days that they have here. */
export const entriesIn = ({ entries }: Life, zone: string, month: string) =>
  entries.filter(({ moment }) => dayIn(zone, moment).startsWith(month));

const WRITINGS = [20, 10, 5];
/** What one more entry brings. */
export const coinsForWriting = ({ entries }: Life, day: string): number =>
  WRITINGS[entries.filter((entry) => entry.day === day).length] ?? 0;

export const writtenDays = ({ entries }: Life, today: string): number =>
  new Set(entries.map(({ day }) => day).filter((day) => day <= today)).size;

const MILESTONES: Readonly<Record<number, number>> = {
  7: 50,
  14: 75,
  30: 100,
  60: 150,
  100: 200,
  200: 300,
  365: 500,
};

/** What today's entry is celebrated for besides its streak, each once in a life. */
export function celebrated(life: Life, today: string, hour: number): { what: string; coins: number }[] {
  const days = writtenDays(life, today);
  const reached = [
    { what: `${days} written days`, coins: MILESTONES[days] ?? 0 },
    { what: 'the night owl', coins: hour < 4 ? 30 : 0 },
    { what: 'the early bird', coins: hour === 5 || hour === 6 ? 30 : 0 },
  ];
  return reached.filter(({ what, coins }) => coins > 0 && !life.purse.some((paid) => paid.what === what));
}

const rests = ({ rests: all }: Life, day: string) =>
  all.some(({ from, to = day }) => from <= day && day <= to);
const isKept = (life: Life, day: string) => life.saved.includes(day) || rests(life, day);

/** How many days in a row there are, and what is there to keep them. */
export function streakOn(life: Life, today: string) {
  const streak = { days: 0, logs: life.hasFire ? 2 : 0, ember: 0, daysBack: 0 };
  let missed = 0;
  let written = 0;
  const endGap = () => {
    if (missed === 0) return;
    if (streak.days > 0 && streak.ember === 0 && missed <= streak.logs) streak.logs -= missed;
    else {
      streak.ember = life.hasFire && streak.days >= 3 && missed <= 7 ? streak.days : 0;
      streak.daysBack = 0;
      streak.days = 0;
    }
    missed = 0;
  };
  for (let day = life.began; day <= today; day = shiftDay(day, 1)) {
    const isWritten = hasWrittenOn(life, day);
    if (!isWritten && !isKept(life, day)) {
      // Today isn't over.
      missed += day === today ? 0 : 1;
      continue;
    }
    endGap();
    if (!isWritten) continue;
    written += 1;
    streak.days += 1;
    if (life.hasFire && written % 5 === 0) streak.logs = Math.min(4, streak.logs + 1);
    if (streak.ember > 0) streak.daysBack += 1;
    if (streak.daysBack === 3) {
      streak.days += streak.ember;
      Object.assign(streak, { ember: 0, daysBack: 0 });
    }
  }
  endGap();
  return streak;
}

/** What the cat asks at home on the day after a missed one: whether to save it, or the whole gap behind an ember. */
export function offerOn(life: Life, today: string): { days: string[]; coins: number } | null {
  const yesterday = shiftDay(today, -1);
  const isMissed = (day: string) => !hasWrittenOn(life, day) && !isKept(life, day);
  const { days, ember } = streakOn(life, today);
  const isResting = life.rests.some(({ to }) => !to);
  if (hasWrittenOn(life, today) || isResting || !isMissed(yesterday) || days > 0) return null;
  const before = shiftDay(today, -2);
  if (hasWrittenOn(life, before) && streakOn(life, before).days > 1) return { days: [yesterday], coins: 30 };
  if (ember === 0) return null;
  const gap = [yesterday];
  while (isMissed(shiftDay(gap[0] ?? '', -1))) gap.unshift(shiftDay(gap[0] ?? '', -1));
  return { days: gap, coins: 60 };
}
