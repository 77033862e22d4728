import { randomUUID } from 'node:crypto';
import { isRecord, isText } from '../../src/data/store/json.ts';
import type { Area } from '../call.ts';
import { forUser, type UserCall } from '../users.ts';
import { quotaOf, spend } from './allowance.ts';
import { findStars, starsIn } from './stars.ts';

const MOST_ENTRIES = 50;
/** A model takes its time, too. */
const WORK_MS = 1500;
const DAY_MS = 24 * 60 * 60 * 1000;

/** Reads many entries at once. What was found is kept until the app has it, for a day at most. */
export const batches: Area = {
  tables: `CREATE TABLE IF NOT EXISTS ai_batch (
    id TEXT PRIMARY KEY, user TEXT NOT NULL, made_at INTEGER NOT NULL, results TEXT NOT NULL)`,
  paths: {
    'POST /extract/batch': forUser(async (call) => {
      const { body, database, user } = call;
      if (!isRecord(body) || !Array.isArray(body.entries)) return NOT_UNDERSTOOD;
      const quota = quotaOf(call, 'extract');
      if (quota.remaining === 0) return { status: 429, body: { quota } };
      const entries = body.entries.filter(isEntry).slice(0, Math.min(MOST_ENTRIES, quota.remaining));
      // Before the reading: other calls may come meanwhile.
      spend(call, 'extract', entries.length);
      const [known, language] = [starsIn(body.worldModel), String(body.locale)];
      const results = await Promise.all(
        entries.map(async ({ key, text }) => [key, await findStars(text, known, language)] as const),
      );
      const [id, now] = [randomUUID(), Date.now()];
      database.prepare('DELETE FROM ai_batch WHERE made_at < ?').run(now - DAY_MS);
      database
        .prepare('INSERT INTO ai_batch VALUES (?, ?, ?, ?)')
        .run(id, user, now, JSON.stringify(Object.fromEntries(results)));
      return { body: { batchId: id, accepted: entries.map(({ key }) => key) } };
    }),
    'POST /extract/batch/collect': forUser((call) => {
      const batch = batchOf(call);
      if (!batch) return NOT_FOUND;
      if (Date.now() - Number(batch.made_at) < WORK_MS) return { body: { status: 'processing' } };
      const results: unknown = JSON.parse(String(batch.results));
      return { body: { status: 'ended', results, failed: [], awaitingAck: true } };
    }),
    'POST /extract/batch/ack': forUser((call) => {
      const batch = batchOf(call);
      if (!batch) return NOT_FOUND;
      call.database.prepare('DELETE FROM ai_batch WHERE id = ?').run(String(batch.id));
      return { body: { status: 'settled' } };
    }),
  },
};

const NOT_UNDERSTOOD = { status: 400, body: { error: 'not_understood' } };
const NOT_FOUND = { status: 404, body: { error: 'not_found' } };

const isEntry = (entry: unknown): entry is { key: string; text: string } =>
  isRecord(entry) && isText(entry.key) && isText(entry.text);

/** Only one of the user's own. */
const batchOf = ({ body, database, user }: UserCall) =>
  database
    .prepare('SELECT * FROM ai_batch WHERE id = ? AND user = ?')
    .get(isRecord(body) ? String(body.batchId) : '', user);
