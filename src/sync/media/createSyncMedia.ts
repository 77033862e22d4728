import { UPLOAD_DEADLINE_MAX_MS } from '@/account/backup/backupDeadline';
import { createTurns } from '@/app/runtime/createTurns';
import { mapWithConcurrency } from '@/app/runtime/mapWithConcurrency';
import { withTimeout } from '@/app/runtime/withTimeout';
import { database } from '@/data/db/database';
import { entries } from '@/data/entries/entries';
import { PAGE_ITEM_KINDS } from '@/data/items/pageItemKinds';
import { mediaStorage } from '@/data/media/mediaStorage';
import { network } from '@/platform/network';
import type { AfterApply } from '../engine/SyncEngine';
import type { SyncCursorStore } from '../engine/syncCursor';
import type { SyncRunner } from '../engine/syncSummary';
import { MAX_MEDIA_BATCH_FILES } from '../wire/syncLimits';
import type { MediaDownload, SyncServer } from '../wire/syncWire';
import { createMediaUploads, TRANSFERS_AT_ONCE } from './createMediaUploads';
import { entryFiles, isEntryKind, recordFiles } from './recordFiles';
import { isStillComing, syncMediaState, type SyncMediaState, type WaitingFile } from './syncMediaState';

const MISSING_RETRY_MS = 24 * 60 * 60 * 1000;
const CHECKS_AT_ONCE = 8;
/** Between two turns, what somebody looks at gets its own. */
const FILES_A_TURN = 12;

/** An app that knows more kinds of things on a page finds more files. */
const LISTING_KEY = ['1', ...Object.keys(PAGE_ITEM_KINDS).toSorted()].join();

type MediaServer = Pick<SyncServer, 'mediaUpload' | 'mediaDownload'>;

type Options = {
  /** For the uploads of a run. */
  server: MediaServer;
  /** For downloads, which go on after it; null while nobody may ask the server. */
  admit: () => Promise<MediaServer | null>;
};

export type SyncMedia = ReturnType<typeof createSyncMedia>;

/** Brings the photos, drawings and recordings after the records that name them. */
export function createSyncMedia({ server, admit }: Options) {
  const uploads = createMediaUploads(server);
  const takeTurn = createTurns();
  const { update } = syncMediaState;

  const inTurn = (step: () => Promise<unknown>): Promise<void> =>
    takeTurn(async () => {
      await syncMediaState.load();
      await step();
    }).catch((error: unknown) => console.warn('[sync] media step failed', error));

  const waiting = () => syncMediaState.snapshot().value.waiting;

  /** Notes the files that aren't here. One that the server lacked is asked for again when `isNews` names it. */
  async function look(names: string[], { isOfEntry, isNews }: { isOfEntry: boolean; isNews: boolean }) {
    const unique = [...new Set(names)];
    const areHere = await mapWithConcurrency(unique, CHECKS_AT_ONCE, isHere);
    const missing = new Set(unique.filter((_, at) => !areHere[at]));
    if (missing.size === 0) return;
    await update((state) => {
      const known = new Set(state.waiting.map(({ filename }) => filename));
      const added = [...missing].filter((filename) => !known.has(filename));
      return {
        ...state,
        waiting: [
          ...state.waiting.map((file) =>
            isNews && missing.has(file.filename) && !isStillComing(file)
              ? { ...file, askAgain: true as const }
              : file,
          ),
          ...added.map((filename) => ({ filename, isOfEntry })),
        ],
      };
    });
  }

  /** What somebody looks at comes over any connection, all other files over one that costs nothing. */
  async function fetchWaiting(wanted?: readonly string[], tried: readonly string[] = []): Promise<unknown> {
    const connection = await network.current();
    if (waiting().length === 0) return settleFirstSync();
    if (connection === 'none' || (!wanted && connection !== 'wifi')) return;
    const asked = await admit();
    if (!asked) return;
    const now = Date.now();
    if (!wanted && tried.length === 0) await dropUnnamed(now);
    const due = waiting()
      .filter((file) => isDue(file, now) && (wanted?.includes(file.filename) ?? true))
      .map(({ filename }) => filename)
      .filter((name) => !tried.includes(name));
    const next = due.slice(0, wanted ? MAX_MEDIA_BATCH_FILES : FILES_A_TURN);
    if (next.length === 0) return settleFirstSync();
    await fetchFiles(asked, next, now);
    void inTurn(() => fetchWaiting(wanted, [...tried, ...next]));
  }

  async function fetchFiles(asked: MediaServer, names: string[], now: number) {
    const { files: answers } = await asked.mediaDownload({ files: names });
    const results = await mapWithConcurrency(names, TRANSFERS_AT_ONCE, (name, at) =>
      fetchFile(name, answers[at]),
    );
    const resultOf = new Map(names.map((name, at) => [name, results[at]]));
    await update((state) => ({
      ...state,
      waiting: state.waiting.flatMap((file): WaitingFile[] => {
        const result = resultOf.get(file.filename);
        if (result === 'here' || result === 'unknown') return [];
        const { filename, isOfEntry } = file;
        if (result === 'missing') return [{ filename, isOfEntry, missingAt: now }];
        return [result === 'late' ? { filename, isOfEntry } : file];
      }),
    }));
    const arrived = names.filter((name) => resultOf.get(name) === 'here');
    if (arrived.length > 0) entries.noteMediaWritten(arrived);
  }

  /** Of entries that no longer name it, a file that the server lacks is asked for in vain. */
  async function dropUnnamed(now: number) {
    if (!waiting().some((file) => file.isOfEntry && !isStillComing(file) && isDue(file, now))) return;
    const named = await namedFiles();
    await update((state) => ({
      ...state,
      waiting: state.waiting.filter(
        (file) => !file.isOfEntry || isStillComing(file) || named.has(file.filename),
      ),
    }));
  }

  const settleFirstSync = () =>
    update((state) =>
      state.firstSync && !state.waiting.some(isStillComing) ? { ...state, firstSync: false } : state,
    );

  /** Deletes held files that no entry names any more, once the other devices know. */
  async function sweepHeld({ evenUnsent = false } = {}) {
    const { held } = syncMediaState.snapshot().value;
    if (held.length === 0) return;
    const named = await namedFiles();
    const ids = held.flatMap(({ entry }) => entry ?? []);
    const rows = evenUnsent ? [] : await database.getNoteSyncRows(ids);
    const unsent = new Set(rows.filter(({ dirty }) => dirty).map(({ unique_id }) => unique_id));
    const settled = held.filter(
      ({ filename, entry }) => named.has(filename) || entry === null || !unsent.has(entry),
    );
    for (const { filename: name } of settled)
      if (!named.has(name)) await mediaStorage.remove({ area: 'entry', name }).catch(() => undefined);
    await update((state) => ({ ...state, held: state.held.filter((file) => !settled.includes(file)) }));
  }

  const lookThroughAll = async () => look([...(await namedFiles())], { isOfEntry: true, isNews: false });

  const afterApply: AfterApply = ({ records }) =>
    inTurn(async () => {
      const live = records.filter(({ deleted }) => !deleted);
      const [ofEntries, others] = [true, false].map((isOfEntry) =>
        live
          .filter(({ kind }) => isEntryKind(kind) === isOfEntry)
          .flatMap(({ kind, unique_id, body }) => recordFiles(kind, unique_id, body)),
      );
      await look(ofEntries ?? [], { isOfEntry: true, isNews: true });
      await look(others ?? [], { isOfEntry: false, isNews: true });
    });

  const afterSync = () =>
    inTurn(async () => {
      if (syncMediaState.snapshot().value.checkedKey !== LISTING_KEY) {
        await lookThroughAll();
        await update((state) => ({ ...state, checkedKey: LISTING_KEY }));
      }
      await fetchWaiting();
      await sweepHeld();
    });

  /** Many views of one screen ask at once. */
  const shown = new Set<string>();
  const fetchShown = () =>
    inTurn(async () => {
      const names = [...shown];
      shown.clear();
      await fetchWaiting(names);
    });

  return {
    beforePush: uploads.beforePush,
    afterApply,
    afterSync,
    /** After entries have come back by another way than a pull. */
    entriesRestored: () => inTurn(async () => lookThroughAll().then(() => fetchWaiting())),
    /** Comes at once, also what the server lacked before. */
    entryOpened: (names: string[]) =>
      inTurn(async () => {
        await look(names, { isOfEntry: true, isNews: true });
        if (waiting().some(({ filename }) => names.includes(filename))) await fetchWaiting(names);
      }),
    fileShown(name: string) {
      shown.add(name);
      if (shown.size === 1) void fetchShown();
    },
    holdDeletion: (filename: string, entry: string | null) =>
      inTurn(() =>
        update((state) =>
          state.held.some((file) => file.filename === filename)
            ? state
            : { ...state, held: [...state.held, { filename, entry }] },
        ),
      ),
    /** When the sync ends, nobody waits for the other devices. */
    releaseHeld: () => inTurn(() => sweepHeld({ evenUnsent: true })),

    /** Notices a pull from the beginning, after which all has to come again. */
    watchCursor: (store: SyncCursorStore): SyncCursorStore => ({
      ...store,
      async read() {
        const state = await store.read();
        if (state.cursor === 0) {
          uploads.forget();
          void inTurn(() => update(beginFirstSync));
        }
        return state;
      },
    }),
    /** The files come after each run, which doesn't wait for them. */
    around: (runner: SyncRunner): SyncRunner => ({
      push: () => runner.push(),
      async syncOnce(options) {
        const summary = await runner.syncOnce(options);
        void afterSync();
        return summary;
      },
    }),
  };
}

const beginFirstSync = (state: SyncMediaState): SyncMediaState =>
  state.firstSync ? state : { ...state, firstSync: true };

const isHere = async (name: string): Promise<boolean> =>
  (await mediaStorage.status({ area: 'entry', name }).catch(() => 'missing')) === 'local';

/** By the entries that are here, and their other versions. */
async function namedFiles(): Promise<Set<string>> {
  const [notes, copies] = await Promise.all([database.getNotes(), database.getOpenConflictCopies()]);
  return new Set([...notes, ...copies].flatMap(entryFiles));
}

function isDue({ missingAt, askAgain }: WaitingFile, now: number): boolean {
  if (missingAt === undefined || askAgain) return true;
  // A clock that was put back would hold it up for long.
  return now - missingAt >= MISSING_RETRY_MS || now < missingAt;
}

async function fetchFile(
  name: string,
  answer: MediaDownload | undefined,
): Promise<'here' | 'missing' | 'late' | 'unknown'> {
  if (await isHere(name)) return 'here';
  if (answer?.filename !== name) return 'late';
  if (answer.status === 'missing') return 'missing';
  if (answer.status !== 'ready' || !answer.url) return 'unknown';
  const got = withTimeout(
    mediaStorage.download(answer.url, { area: 'entry', name }),
    UPLOAD_DEADLINE_MAX_MS,
    'The download',
  );
  return (await got.catch(() => 0)) === 200 ? 'here' : 'late';
}
