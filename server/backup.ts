import type { DatabaseSync } from 'node:sqlite';
import { isRecord } from '../src/data/store/json.ts';
import type { Area } from './call.ts';
import { forUser, type UserCall } from './users.ts';

const MOST_FILES_A_PAGE = 50;
/** A phone holds a whole page in memory. */
const MOST_BYTES_A_PAGE = 8 * 1024 * 1024;

type SentFile = { uri: string; base64: string };
type AskedFile = { filename: string; originalUri: string };

/** The last backup of each user, and the photos and recordings that belong to it. */
export const backup: Area = {
  tables: `
    CREATE TABLE IF NOT EXISTS last_backup (
      user TEXT PRIMARY KEY, made_at INTEGER NOT NULL, device TEXT, payload TEXT NOT NULL);
    CREATE TABLE IF NOT EXISTS backup_file (
      user TEXT, name TEXT, uri TEXT NOT NULL, bytes BLOB NOT NULL, PRIMARY KEY (user, name));`,
  paths: {
    'GET /backup/last-timestamp': forUser(({ database, user }) => ({
      body: { lastBackup: lastBackup(database, user)?.madeAt ?? null },
    })),
    'GET /backup/media': forUser(({ database, user }) => ({
      body: { files: listFiles(database, user).map(({ filename, size }) => ({ filename, size })) },
    })),
    'POST /backup': forUser((call) => {
      const { imageOnly, ...payload } = isRecord(call.body) ? call.body : {};
      // Photos go ahead of the entries that show them, and must not take their place.
      if (imageOnly) return { body: { imagePathMapping: keepFiles(call, payload.images as SentFile[]) } };
      return Array.isArray(payload.notes) ? keepBackup(call, payload) : NO_ENTRIES;
    }),
    'POST /restore': forUser(({ database, user }) => {
      const last = database.prepare('SELECT made_at, payload FROM last_backup WHERE user = ?').get(user);
      if (!last) return { status: 404, body: { error: 'no_backup' } };
      const media = listFiles(database, user);
      const about = { media, mediaSizesAvailable: true, imageCount: media.length, timestamp: last.made_at };
      return { body: { ...JSON.parse(String(last.payload)), ...about } };
    }),
    'POST /restore/images': forUser(({ database, user, body }) => {
      const { files, offset = 0, limit = MOST_FILES_A_PAGE } = body as Page;
      const all = listFiles(database, user);
      const asked = files ?? all.slice(offset, offset + limit);
      const { images, failed, served } = readPage(database, user, asked);
      return {
        body: {
          images,
          failedImages: failed,
          pageSizeClamped: served < asked.length,
          pageSize: served,
          maxPageSize: MOST_FILES_A_PAGE,
          ...(!files && { total: all.length, hasMore: offset + served < all.length }),
        },
      };
    }),
  },
};

type Page = { files?: AskedFile[]; offset?: number; limit?: number };

const NO_ENTRIES = { status: 400, body: { error: 'no_entries' } };

/** The column `device` is older than the ids of backups, which stand in it now. */
function lastBackup(database: DatabaseSync, user: string) {
  const row = database.prepare('SELECT made_at, device FROM last_backup WHERE user = ?').get(user);
  return row ? { madeAt: Number(row.made_at), id: row.device } : null;
}

function keepBackup({ database, user, headers }: UserCall, payload: object) {
  const last = lastBackup(database, user);
  const [id = null, ...earlier] = headers['x-backup-tries']?.toString().split(' ') ?? [];
  const baseline = Number(headers['x-backup-baseline']) || 0;
  // The answer to an earlier try may have been lost.
  const isAgain = earlier.includes(String(last?.id));
  if (last && !isAgain && baseline < last.madeAt)
    return { status: 409, body: { error: 'newer_backup', serverLastBackup: last.madeAt } };
  const timestamp = Math.max(Date.now(), (last?.madeAt ?? 0) + 1);
  database
    .prepare('INSERT OR REPLACE INTO last_backup (user, made_at, device, payload) VALUES (?, ?, ?, ?)')
    .run(user, timestamp, id, JSON.stringify(payload));
  return { body: { timestamp } };
}

function keepFiles({ database, user }: UserCall, files: SentFile[]): Record<string, string> {
  const keep = database.prepare('INSERT OR REPLACE INTO backup_file VALUES (?, ?, ?, ?)');
  return Object.fromEntries(
    files.map(({ uri, base64 }) => {
      const name = uri.slice(uri.lastIndexOf('/') + 1);
      keep.run(user, name, uri, Buffer.from(base64, 'base64'));
      return [uri, `/backup/files/${name}`];
    }),
  );
}

const listFiles = (database: DatabaseSync, user: string) =>
  database
    .prepare('SELECT name, uri, length(bytes) AS size FROM backup_file WHERE user = ? ORDER BY name')
    .all(user)
    .map(({ name, uri, size }) => ({
      originalUri: String(uri),
      filename: String(name),
      size: Number(size),
    }));

/** As many of the files as fit, but always one. */
function readPage(database: DatabaseSync, user: string, asked: AskedFile[]) {
  const find = database.prepare('SELECT bytes FROM backup_file WHERE user = ? AND name = ?');
  const images: Record<string, string> = {};
  const failed: string[] = [];
  let [served, bytes] = [0, 0];
  for (const { filename, originalUri } of asked.slice(0, MOST_FILES_A_PAGE)) {
    const found = find.get(user, filename)?.bytes;
    if (found instanceof Uint8Array) {
      bytes += found.length;
      if (served > 0 && bytes > MOST_BYTES_A_PAGE) break;
      images[originalUri] = Buffer.from(found).toString('base64');
    } else failed.push(originalUri);
    served += 1;
  }
  return { images, failed, served };
}
