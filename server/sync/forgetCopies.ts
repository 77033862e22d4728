import { setTimeout as pause } from 'node:timers/promises';
import type { Database } from '../database/Database.ts';
import { dayFromNow, oldestDay } from './days.ts';

/** Between two accounts, so that calls are answered meanwhile. */
const PAUSE_MS = 10;

/** Once a day, also for those who never write again, the words go that no day on offer needs any more. */
export function forgetCopies(database: Database) {
  let last = '';
  return async (signal: AbortSignal) => {
    const today = dayFromNow(0);
    if (last === today) return;
    // One that fails ends this for the day, and must not do so each time before the same others.
    const accounts = await database.alone('SELECT "user" FROM sync_account ORDER BY random()', []);
    last = today;
    for (const { user } of accounts) {
      await pause(PAUSE_MS);
      if (signal.aborted) return;
      await forgetCopiesOf(database, String(user));
    }
  };
}

/** Each day is put together from the newest copy of each record up to it, however old. */
async function forgetCopiesOf({ alone }: Database, user: string) {
  const oldest = await oldestDay(alone, user);
  await alone(
    `DELETE FROM sync_day WHERE "user" = $1 AND day <= $2 AND (text IS NULL OR EXISTS (
      SELECT 1 FROM sync_day AS later WHERE later."user" = sync_day."user" AND later.kind = sync_day.kind
        AND later.unique_id = sync_day.unique_id AND later.day > sync_day.day AND later.day <= $3))`,
    [user, oldest, oldest],
  );
}
