import type { MediaDownload, MediaUpload } from '../../src/sync/wire/syncWire.ts';
import type { Area } from '../call.ts';
import { forUser, type UserCall } from '../users.ts';
import { linkTo, linked } from './links.ts';

/** The photos, drawings and voice notes that the records name. */
export const syncMedia: Area = {
  tables: `CREATE TABLE IF NOT EXISTS sync_file (
    user TEXT, name TEXT, bytes BLOB NOT NULL, PRIMARY KEY (user, name))`,
  paths: {
    'POST /sync/media/upload': forUser((call) => {
      const { files } = call.body as { files: { filename: string; size: number }[] };
      const answer = files.map(({ filename, size }): MediaUpload => {
        if (sizeOf(call, filename) === size) return { filename, status: 'exists' };
        const url = linkTo(call, 'files', filename);
        const headers = { 'Content-Type': 'application/octet-stream' };
        return { filename, status: 'upload', url, method: 'PUT', headers };
      });
      return { body: { files: answer } };
    }),
    'POST /sync/media/download': forUser((call) => {
      const { files } = call.body as { files: string[] };
      const answer = files.map((filename): MediaDownload =>
        sizeOf(call, filename) === null
          ? { filename, status: 'missing' }
          : { filename, status: 'ready', url: linkTo(call, 'files', filename) },
      );
      return { body: { files: answer } };
    }),
    'PUT /sync/files/:key': (call) => {
      const link = linked(call, 'files');
      if (!link) return NOT_FOUND;
      const keep = 'INSERT OR REPLACE INTO sync_file VALUES (?, ?, ?)';
      call.database.prepare(keep).run(link.user, link.name, call.bytes);
      return { body: {} };
    },
    'GET /sync/files/:key': (call) => {
      const link = linked(call, 'files');
      const find = 'SELECT bytes FROM sync_file WHERE user = ? AND name = ?';
      const row = link && call.database.prepare(find).get(link.user, link.name);
      return row ? { headers: { 'Content-Type': 'application/octet-stream' }, body: row.bytes } : NOT_FOUND;
    },
  },
};

const NOT_FOUND = { status: 404, body: { error: 'not_found' } };

function sizeOf({ database, user }: UserCall, name: string): number | null {
  const find = 'SELECT length(bytes) AS size FROM sync_file WHERE user = ? AND name = ?';
  const row = database.prepare(find).get(user, name);
  return row ? Number(row.size) : null;
}
