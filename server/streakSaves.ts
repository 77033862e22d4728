import type { Area, Call } from './call.ts';
import { forUser } from './users.ts';

const FREE_SAVES_A_MONTH = 2;
const DAY = /^\d{4}-\d{2}-\d{2}$/;

/** Two free saves a month for everybody. A gap costs one, however long it is. */
export const streakSaves: Area = {
  tables: `CREATE TABLE IF NOT EXISTS streak_save (
    user TEXT, day TEXT, month TEXT NOT NULL, spent INTEGER NOT NULL, PRIMARY KEY (user, day))`,
  paths: {
    'POST /streak-save/status': forUser((call) => {
      const days = daysOf(call.body);
      if (!days) return NO_DAYS;
      const saved = savedDays(call, days);
      const remaining = remainingIn(call, days);
      const state = saved ?? { outcome: remaining > 0 ? 'available' : 'exhausted' };
      return { body: { ...state, remaining, streakGrants: grantsOf(call) } };
    }),
    'POST /streak-save/redeem': forUser((call) => {
      const days = daysOf(call.body);
      if (!days) return NO_DAYS;
      const before = savedDays(call, days);
      if (!before && remainingIn(call, days) === 0) return { body: { outcome: 'exhausted', remaining: 0 } };
      if (!before) save(call, days);
      const answer = { ...savedDays(call, days), remaining: remainingIn(call, days), committed: !before };
      return { body: answer };
    }),
  },
};

const NO_DAYS = { status: 400, body: { error: 'no_days' } };

type Asked = Call & { user: string };
type Days = { days: string[]; month: string; isGap: boolean };

/** The app's word is taken for the date: tests live in other years than this computer. */
function daysOf(body: unknown): Days | null {
  const { missedDay, gap } = (body ?? {}) as { missedDay?: unknown; gap?: unknown };
  const days = (Array.isArray(gap) ? gap : [missedDay]).filter(
    (day): day is string => typeof day === 'string' && DAY.test(day),
  );
  const month = days.at(-1)?.slice(0, 'yyyy-mm'.length);
  return month ? { days, month, isGap: Array.isArray(gap) } : null;
}

function savedDays({ database, user }: Asked, { days, isGap }: Days) {
  const find = database.prepare('SELECT day, month FROM streak_save WHERE user = ? AND day = ?');
  const receipts = days.flatMap((day) => {
    const row = find.get(user, day);
    return row ? { ...row, method: 'plus_free' } : [];
  });
  if (receipts.length < days.length) return null;
  return { outcome: 'saved', ...(isGap ? { receipts } : { receipt: receipts[0] }) };
}

function remainingIn({ database, user }: Asked, { month }: Days): number {
  const sum = 'SELECT coalesce(sum(spent), 0) AS spent FROM streak_save WHERE user = ? AND month = ?';
  return FREE_SAVES_A_MONTH - Number(database.prepare(sum).get(user, month)?.spent);
}

function save({ database, user }: Asked, { days, month }: Days) {
  const add = database.prepare('INSERT OR IGNORE INTO streak_save VALUES (?, ?, ?, ?)');
  for (const day of days) add.run(user, day, month, day === days.at(-1) ? 1 : 0);
}

/** The maker's help after a trouble of his own: the switch "streak_grants" lists it. */
const grantsOf = ({ switches }: Call) => switches.streak_grants ?? [];
