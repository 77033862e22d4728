import { createHeldJsonKey } from '@/data/store/createHeldJsonKey';
import { isRecord, isText } from '@/data/store/json';
import { StorageKeys } from '@/data/store/StorageKeys';
import { changedLine, isRestorable, normalizeLookForwardText, type LookForwardLine } from './lookForwardLine';
import { deleteLookForwardLine, saveLookForwardLine, writeKeptLine } from './lookForwardStore';

type KeptLines = Readonly<Record<string, LookForwardLine>>;

const isKeptLine = (value: unknown): value is LookForwardLine =>
  isRestorable(value) && isText(value.updatedAt);

/** Lines that found no room, by their day. They wait here, even for the app's next start. */
export const keptLines = createHeldJsonKey<KeptLines>({
  key: StorageKeys.KEPT_LINES,
  name: 'keptLines',
  empty: {},
  sanitize: (stored) =>
    Object.fromEntries(
      Object.values(isRecord(stored) ? stored : {}).flatMap((line) =>
        isKeptLine(line) ? [[line.localDate, line]] : [],
      ),
    ),
});

/** Forgets the line of a day, unless a newer one has taken its place. */
const drop = (day: string, line = keptLines.snapshot().value[day]) =>
  line &&
  keptLines.update((lines) =>
    Object.fromEntries(Object.entries(lines).filter(([, other]) => other !== line)),
  );

/** Stores what was written about a day, or keeps it until there is room. `before` is what stands there. */
export async function saveOrKeepLine(
  day: string,
  words: string,
  before: LookForwardLine | undefined,
): Promise<'saved' | 'kept'> {
  try {
    await saveLookForwardLine(day, words);
  } catch (error) {
    console.error('The look-forward line was not saved', error);
    const line = changedLine(day, before, normalizeLookForwardText(words), new Date().toISOString());
    await keptLines.update((lines) => ({ ...lines, [day]: line }));
    return 'kept';
  }
  await drop(day);
  return 'saved';
}

/** With it goes what still waits for room. */
export async function deleteLine({ uniqueId, localDate }: LookForwardLine): Promise<void> {
  await deleteLookForwardLine(uniqueId);
  await drop(localDate);
}

/** Writes what is kept; what finds no room stays. Gives the days that were written. */
export async function writeKeptLines(): Promise<string[]> {
  const written: string[] = [];
  for (const line of Object.values(await keptLines.load())) {
    try {
      if (await writeKeptLine(line)) written.push(line.localDate);
    } catch (error) {
      console.warn('[keptLines] a line could not be written yet', error);
      continue;
    }
    await drop(line.localDate, line);
  }
  return written;
}
