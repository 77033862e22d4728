import { askServer, type ServerAnswer } from '@/app/remote/askServer';
import { mapWithConcurrency } from '@/app/runtime/mapWithConcurrency';
import { mediaStorage } from '@/data/media/mediaStorage';
import { isFiniteNumber, isRecord, isText } from '@/data/store/json';
import { uploadDeadlineMs } from './backupDeadline';

const MIB = 1024 * 1024;
/** In letters of Base64, as all sizes here. A phone holds one chunk in memory, however many photos there are. */
const CHUNK_SIZE = 8 * MIB;
const CHUNK_FILES = 50;
const LARGEST_FILE = 40 * MIB;
const READS_AT_ONCE = 8;
/** Such files mustn't keep the others from going up. */
const NEVER_TAKEN = [400, 413];

const base64Length = (bytes: number) => 4 * Math.ceil(bytes / 3);

type LocalFile = { name: string; uri: string; size: number };

export type UploadReport = {
  uploaded: number;
  /** Larger than the server takes. */
  tooLarge: number;
  /** Left for the next time. */
  waiting: number;
};

type Options = {
  /** How much may go up this time; one file always does. */
  budget?: number;
  onProgress?: (current: number, total: number) => void;
};

/** Sends what the server hasn't got yet, by file name. The first failure ends it: the next backup goes on from there. */
export async function uploadFiles(
  files: ReadonlyMap<string, string>,
  { budget = Infinity, onProgress }: Options = {},
): Promise<ServerAnswer<UploadReport>> {
  const held = await fetchHeldFiles();
  if (held.status !== 'ok') return held;
  const found = await mapWithConcurrency([...files], READS_AT_ONCE, async ([name, uri]) => {
    const bytes = await mediaStorage.size({ area: 'entry', name }).catch(() => null);
    return bytes === null || bytes === 0 || held.value.get(name) === bytes
      ? []
      : [{ name, uri, size: base64Length(bytes) }];
  });
  // The small ones first: most are safe soonest.
  const missing = found.flat().toSorted((one, other) => one.size - other.size);
  const fitting = missing.filter(({ size }) => size <= LARGEST_FILE);
  const now = withinBudget(fitting, budget);

  let [uploaded, refused] = [0, 0];
  for (const chunk of chunksOf(now)) {
    onProgress?.(uploaded + refused, now.length);
    const sent = await sendChunk(chunk);
    if (sent.status === 'ok') uploaded += chunk.length;
    else if (sent.status === 'refused' && NEVER_TAKEN.includes(sent.reply.code)) refused += chunk.length;
    else return sent;
  }
  const report = {
    uploaded,
    tooLarge: missing.length - fitting.length + refused,
    waiting: fitting.length - now.length,
  };
  return { status: 'ok', value: report };
}

/** What the server holds already: the sizes by file name. */
export const fetchHeldFiles = (): Promise<ServerAnswer<ReadonlyMap<string, number>>> =>
  askServer('/backup/media', {
    read: (body) =>
      isRecord(body) && Array.isArray(body.files)
        ? new Map(
            body.files.flatMap((file: unknown) =>
              isRecord(file) && isText(file.filename) && isFiniteNumber(file.size)
                ? [[file.filename, file.size] as const]
                : [],
            ),
          )
        : null,
  });

function withinBudget(files: readonly LocalFile[], budget: number): LocalFile[] {
  let sum = 0;
  return files.filter(({ size }, at) => {
    sum += size;
    return at === 0 || sum <= budget;
  });
}

function chunksOf(files: readonly LocalFile[]): LocalFile[][] {
  const chunks: LocalFile[][] = [];
  let room = 0;
  for (const file of files) {
    const last = chunks.at(-1);
    if (last && last.length < CHUNK_FILES && file.size <= room) last.push(file);
    else {
      chunks.push([file]);
      room = CHUNK_SIZE;
    }
    room -= file.size;
  }
  return chunks;
}

async function sendChunk(chunk: readonly LocalFile[]): Promise<ServerAnswer<true>> {
  const images = await mapWithConcurrency(chunk, READS_AT_ONCE, async ({ name, uri }) => {
    const base64 = await mediaStorage.readBase64({ area: 'entry', name }).catch(() => null);
    return base64 ? [{ uri, base64 }] : [];
  });
  const size = chunk.reduce((sum, file) => sum + file.size, 0);
  return askServer('/backup', {
    body: { notes: [], noteGroups: [], unlockedStickers: [], images: images.flat(), imageOnly: true },
    timeoutMs: uploadDeadlineMs(size),
    read: (body) => (isRecord(body) && isRecord(body.imagePathMapping) ? true : null),
  });
}
