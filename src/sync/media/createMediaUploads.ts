import { uploadDeadlineMs } from '@/account/backup/backupDeadline';
import { mapWithConcurrency } from '@/app/runtime/mapWithConcurrency';
import { withTimeout } from '@/app/runtime/withTimeout';
import { mediaStorage } from '@/data/media/mediaStorage';
import type { BeforePush } from '../engine/pushChanges';
import { MAX_MEDIA_BATCH_FILES, MAX_MEDIA_FILE_BYTES } from '../wire/syncLimits';
import type { MediaUpload, SyncServer } from '../wire/syncWire';
import { recordFiles } from './recordFiles';

const CHECKS_AT_ONCE = 8;
export const TRANSFERS_AT_ONCE = 3;

/** The server will never take such a file: its entry goes without it. */
const GIVEN_UP = [400, 413];

type File = { filename: string; size: number };

/** Files leave before the records that name them, so that no device hears of a photo it can't get. */
export function createMediaUploads(server: Pick<SyncServer, 'mediaUpload'>) {
  /** The sizes in which the server has them. */
  const onServer = new Map<string, number>();

  const beforePush: BeforePush = async (kind, changes) => {
    const filesOf = new Map(
      changes.map((change) => [change, recordFiles(kind, change.unique_id, change.body)]),
    );
    const names = [...new Set([...filesOf.values()].flat())];
    const found = await mapWithConcurrency(names, CHECKS_AT_ONCE, async (filename) => ({
      filename,
      size: (await sizeOf(filename)) ?? 0,
    }));
    const files = found.filter(
      ({ filename, size }) => size > 0 && size <= MAX_MEDIA_FILE_BYTES && onServer.get(filename) !== size,
    );
    const failed = new Set<string>();
    for (let at = 0; at < files.length; at += MAX_MEDIA_BATCH_FILES) {
      const late = await upload(files.slice(at, at + MAX_MEDIA_BATCH_FILES));
      // Their addresses may have grown old: new ones are asked for.
      for (const { filename } of late.length > 0 ? await upload(late) : []) failed.add(filename);
    }
    return failed.size === 0
      ? changes
      : changes.filter((change) => !filesOf.get(change)?.some((name) => failed.has(name)));
  };

  /** Gives those that didn't arrive. */
  async function upload(files: File[]): Promise<File[]> {
    const { files: answers } = await server.mediaUpload({ files });
    const arrived = await mapWithConcurrency(files, TRANSFERS_AT_ONCE, (file, at) => send(file, answers[at]));
    return files.filter((_, at) => !arrived[at]);
  }

  async function send({ filename, size }: File, answer: MediaUpload | undefined): Promise<boolean> {
    if (answer?.filename !== filename) return false;
    if (answer.status === 'upload') {
      const status = await put(filename, size, answer);
      if (status < 200 || status > 299) return GIVEN_UP.includes(status);
    }
    if (answer.status === 'upload' || answer.status === 'exists') onServer.set(filename, size);
    return true;
  }
  return { beforePush, forget: () => onServer.clear() };
}

const sizeOf = (name: string) => mediaStorage.size({ area: 'entry', name }).catch(() => null);

/** 0 when there was no answer. */
const put = (name: string, size: number, { url = '', method = 'PUT', headers = {} }: MediaUpload) =>
  withTimeout(
    mediaStorage.upload({ area: 'entry', name }, { url, method, headers }),
    uploadDeadlineMs(size),
    'The upload',
  ).catch(() => 0);
