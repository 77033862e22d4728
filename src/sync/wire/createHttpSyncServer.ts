import {
  BACKUP_METADATA_DEADLINE_MS,
  UPLOAD_DEADLINE_MAX_MS,
  uploadDeadlineMs,
  withBackupDeadline,
} from '@/account/backup/backupDeadline';
import { noticeAccountDeletionRefusal } from '@/account/deletion/deletionPrompt';
import { isRecord, parseJson } from '@/data/store/json';
import { refusalFromResponse } from './refusalFromResponse';
import { bodyBytes, MAX_PUSH_BYTES } from './syncLimits';
import { SyncRefusedError } from './SyncRefusedError';
import type { SyncServer } from './syncWire';

const DEVICE_DEADLINE_MS = 15_000;
const PULL_DEADLINE_MS = uploadDeadlineMs(MAX_PUSH_BYTES);

type Options = {
  baseUrl: () => string;
  /** Read for each call; without one nothing is sent. */
  bearer: () => string | null;
  platform: string;
  appVersion: string;
  fetchImpl?: typeof fetch;
};

export function createHttpSyncServer(options: Options): SyncServer {
  const { baseUrl, bearer, platform, appVersion, fetchImpl = fetch } = options;

  /** The answer's lists are checked by whoever reads them. */
  async function post<T>(path: string, body: object, deadlineMs = BACKUP_METADATA_DEADLINE_MS): Promise<T> {
    const token = bearer();
    if (!token) throw new SyncRefusedError('unauthorized');
    const headers = {
      'Content-Type': 'application/json',
      Authorization: `Bearer ${token}`,
      'X-Platform': platform,
      'X-App-Version': appVersion,
    };
    try {
      return await withBackupDeadline(path, deadlineMs, async (signal) => {
        const request = { method: 'POST', headers, body: JSON.stringify(body), signal };
        const response = await fetchImpl(`${baseUrl()}${path}`, request);
        const answer = parseJson(await response.text());
        if (response.status !== 200) {
          const refusal = refusalFromResponse(response.status, answer);
          noticeAccountDeletionRefusal({ error: refusal.reason, body: answer });
          throw refusal;
        }
        if (!isRecord(answer)) throw new SyncRefusedError('failed');
        return answer as T;
      });
    } catch (error) {
      throw error instanceof SyncRefusedError ? error : new SyncRefusedError('network');
    }
  }

  const getFile = (name: string, url: string): Promise<Record<string, unknown>> =>
    withBackupDeadline(name, UPLOAD_DEADLINE_MAX_MS, async (signal) => {
      const response = await fetchImpl(url, { signal });
      if (response.status !== 200) throw new Error(`${name}: HTTP ${response.status}`);
      const file = parseJson(await response.text());
      if (!isRecord(file)) throw new Error(`${name}: unreadable`);
      return file;
    });

  return {
    push: (request) => {
      const bytes = request.records.reduce((sum, { body }) => sum + bodyBytes(body), 0);
      return post('/sync/push', request, uploadDeadlineMs(bytes));
    },
    pull: (request) => post('/sync/pull', request, PULL_DEADLINE_MS),
    mediaUpload: (request) => post('/sync/media/upload', request),
    mediaDownload: (request) => post('/sync/media/download', request),
    registerDevice: (request) => post('/sync/devices', request, DEVICE_DEADLINE_MS),
    async removeDevice(request) {
      const { removed } = await post<{ removed?: unknown }>(
        '/sync/devices/remove',
        request,
        DEVICE_DEADLINE_MS,
      );
      return removed === true;
    },
    seed: (request) => post('/sync/seed', request, UPLOAD_DEADLINE_MAX_MS),
    async seedRecords(url) {
      const { records } = await getFile('seed records', url);
      if (!Array.isArray(records)) throw new Error('seed records: unreadable');
      return { records };
    },
    snapshotDays: () => post('/sync/snapshots', {}),
    snapshotDay: (day) => post('/sync/snapshots/day', { day }),
    snapshotFile: (url) => getFile('snapshot file', url),
  };
}
