import type { Area } from '../call.ts';
import { forUser, type UserCall } from '../users.ts';
import { linkTo, linked } from './links.ts';

const MOST_DAYS = 30;

/** The diary as it stood on each day: its last words of that day, with what was deleted in its course. */
export const syncDays: Area = {
  // Without a text, the record was gone from that day on.
  tables: `CREATE TABLE IF NOT EXISTS sync_day (
    user TEXT, day TEXT, kind TEXT, unique_id TEXT, text TEXT, PRIMARY KEY (user, kind, unique_id, day))`,
  paths: {
    'POST /sync/snapshots': forUser(({ database, user }) => {
      const days = `SELECT DISTINCT day FROM sync_day
        WHERE user = ? AND text IS NOT NULL ORDER BY day DESC LIMIT ${MOST_DAYS}`;
      return { body: { days: database.prepare(days).all(user) } };
    }),
    'POST /sync/snapshots/day': forUser((call) => {
      const { day } = call.body as { day: string };
      const { database, user } = call;
      if (!database.prepare('SELECT 1 FROM sync_day WHERE user = ? AND day = ?').get(user, day))
        return { status: 404, body: { error: 'snapshot_not_found' } };
      return { body: { snapshots: [{ source: 'daily', url: linkTo(call, 'days', day) }] } };
    }),
    'GET /sync/days/:key': (call) => {
      const link = linked(call, 'days');
      if (!link) return { status: 404, body: { error: 'not_found' } };
      const read = (kind: string) => recordsOfDay({ ...call, user: link.user }, kind, link.name);
      const folders = read('note_group');
      const ids = new Map(folders.map(({ unique_id }, at) => [unique_id, at + 1]));
      const noteGroups = folders.map((folder) => ({ ...folder, id: ids.get(folder.unique_id) }));
      const notes = read('note').map(({ folder_unique_id, ...note }, at) => ({
        ...note,
        id: at + 1,
        group_id: ids.get(folder_unique_id) ?? null,
      }));
      return { body: { data: { notes, noteGroups } } };
    },
  },
};

type Kept = { kind: string; unique_id: string; text: string | null };

export function keepForDay({ database, user }: UserCall, { kind, unique_id, text }: Kept) {
  if (kind !== 'note' && kind !== 'note_group') return;
  const today = new Date();
  const tomorrow = new Date(today);
  tomorrow.setDate(today.getDate() + 1);
  database
    .prepare('DELETE FROM sync_day WHERE user = ? AND kind = ? AND unique_id = ? AND day > ?')
    .run(user, kind, unique_id, dayOf(today));
  database
    .prepare('INSERT OR REPLACE INTO sync_day VALUES (?, ?, ?, ?, ?)')
    .run(user, dayOf(text === null ? tomorrow : today), kind, unique_id, text);
}

function recordsOfDay({ database, user }: UserCall, kind: string, day: string): Record<string, unknown>[] {
  // Beside max() stand the other columns of the same row.
  const last = `SELECT unique_id, text, max(day) FROM sync_day
    WHERE user = ? AND kind = ? AND day <= ? GROUP BY unique_id`;
  return database
    .prepare(last)
    .all(user, kind, day)
    .flatMap(({ unique_id, text }) => (typeof text === 'string' ? [{ ...JSON.parse(text), unique_id }] : []));
}

const dayOf = (date: Date) => date.toLocaleDateString('sv');
