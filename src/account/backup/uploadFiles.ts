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
/** A file that gets such an answer mustn't keep the others from going up. */
const NEVER_TAKEN = [400, 413];

const base64Length = (bytes: number) => 4 * Math.ceil(bytes / 3);

type LocalFile = { name: string; uri: string; size: number };

export type UploadReport = {
  uploaded: number;
  /** Larger than the server takes. */
  tooLarge: number;
  /** Left for the next time: there was no room, or they couldn't be read. */
  waiting: number;
};

type Options = {
  /** How much may go up this time; one file always does. */
  budget?: number;
  onProgress?: (current: number, total: number) => void;
};

/**
 * Sends what the server hasn't got yet. A name always stands for the same content: what is there is neither read nor
 * replaced. The first failure ends it: the next backup goes on from there.
 */
export async function uploadFiles(
  files: ReadonlyMap<string, string>,
  { budget = Infinity, onProgress }: Options = {},
): Promise<ServerAnswer<UploadReport>> {
  const held = await fetchHeldFiles();
  if (held.status !== 'ok') return held;
  const unsent = [...files].filter(([name]) => !held.value.get(name));
  const found = await mapWithConcurrency(unsent, READS_AT_ONCE, async ([name, uri]) => {
    const bytes = await mediaStorage.size({ area: 'entry', name }).catch(() => null);
    return bytes ? [{ name, uri, size: base64Length(bytes) }] : [];
  });
  // The small ones first: most are safe soonest.
  const missing = found.flat().toSorted((one, other) => one.size - other.size);
  const fitting = missing.filter(({ size }) => size <= LARGEST_FILE);
  const now = withinBudget(fitting, budget);

  let [uploaded, refused] = [0, 0];
  const chunks = chunksOf(now);
  for (let chunk = chunks.shift(); chunk; chunk = chunks.shift()) {
    onProgress?.(uploaded + refused, now.length);
    const sent = await sendChunk(chunk);
    if (sent.status === 'ok') uploaded += sent.value;
    else if (sent.status !== 'refused' || !NEVER_TAKEN.includes(sent.reply.code)) return sent;
    else if (chunk.length === 1) refused += 1;
    else {
      const middle = Math.ceil(chunk.length / 2);
      chunks.unshift(chunk.slice(0, middle), chunk.slice(middle));
    }
  }
  const report = {
    uploaded,
    tooLarge: missing.length - fitting.length + refused,
    waiting: fitting.length - uploaded - refused,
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

/** Tells how many have arrived. */
async function sendChunk(chunk: readonly LocalFile[]): Promise<ServerAnswer<number>> {
  const read = await mapWithConcurrency(chunk, READS_AT_ONCE, async ({ name, uri }) => {
    const base64 = await mediaStorage.readBase64({ area: 'entry', name }).catch(() => null);
    return base64 ? [{ uri, base64 }] : [];
  });
  const images = read.flat();
  if (images.length === 0) return { status: 'ok', value: 0 };
  const size = chunk.reduce((sum, file) => sum + file.size, 0);
  return askServer('/backup', {
    body: { notes: [], noteGroups: [], unlockedStickers: [], images, imageOnly: true },
    timeoutMs: uploadDeadlineMs(size),
    read: (body) => (isRecord(body) && isRecord(body.imagePathMapping) ? images.length : null),
  });
}
