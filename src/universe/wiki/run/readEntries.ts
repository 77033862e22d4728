import { capture } from '@/app/analytics/capture';
import { createStore } from '@/app/runtime/store';
import { createQuietQueue } from '@/app/runtime/waiting/createQueue';
import { database } from '@/data/db/database';
import type { NoteRow } from '@/data/db/types';
import { entriesState } from '@/data/entries/entriesState';
import { isGranted } from '@/universe/consent/consents';
import type { Language } from '@/ui/locale/language/languages';
import { dueEntries, noteExtractionText } from '../scope';
import { applyExtraction, type ExtractionDiff } from '../store/applyExtraction';
import { heldWiki } from '../store/heldWiki';
import { hashContent } from '../store/wikiIds';
import { noteKeyOf, type NoteDates, type WikiNoteStatus } from '../store/WikiStore';
import { requestExtraction } from './requestExtraction';

/** What the last entry has brought; "offline" when it couldn't be read. */
export type StarBirth =
  | { kind: 'born'; noteKey: string; diff: ExtractionDiff; at: string }
  | { kind: 'offline'; noteKey: string; at: string };

export const lastStarBirth = createStore<StarBirth | null>(null);

type StopReason = 'offline' | 'quota' | 'no-identity' | 'region-unsupported';

export type BackfillProgress = {
  running: boolean;
  done: number;
  total: number;
  stoppedBy: StopReason | null;
};

const IDLE: BackfillProgress = { running: false, done: 0, total: 0, stoppedBy: null };

/** How far the past has been read. The last run's stays until the next one. */
export const backfillProgress = createStore(IDLE);

type Outcome =
  | { kind: StopReason | 'skipped' | 'failed' }
  /** The entry has other words by now. */
  | { kind: 'outdated' }
  | { kind: 'done'; diff: ExtractionDiff };

const nowText = () => new Date().toISOString();

export const noteDatesNow = (): NoteDates =>
  new Map(entriesState.get().allNotes.map((entry) => [noteKeyOf(entry), entry.created_at ?? '']));

const dueNow = () =>
  dueEntries(entriesState.get().allNotes, { store: heldWiki.snapshot().value, now: nowText() });

/** Has an entry read that was just written. */
export async function extractSavedEntry(uniqueId: string, locale: Language): Promise<void> {
  // What was typed while it was being read is read once more.
  for (let go = 0; go < 2; go += 1) {
    const entry = dueNow().find((due) => due.unique_id === uniqueId);
    if (!entry) return;
    const outcome = await readEntry(entry, locale);
    const noteKey = noteKeyOf(entry);
    if (outcome.kind === 'done')
      lastStarBirth.set({ kind: 'born', noteKey, diff: outcome.diff, at: nowText() });
    if (outcome.kind === 'offline') lastStarBirth.set({ kind: 'offline', noteKey, at: nowText() });
    if (outcome.kind !== 'outdated') return;
  }
}

// TODO: hand many entries over in one batch, and collect what was found later.
const runs = createQuietQueue();

type Backfill = {
  locale: Language;
  /** Ends the run; the next one waits for that. */
  signal: AbortSignal;
  /** Whether the entry is being written. The run leaves it to `extractSavedEntry`, which waits for the last save. */
  isInFront: (uniqueId: string | null) => boolean;
};

/** Has all read that the user has let in, the newest first. */
export const runBackfill = (run: Backfill): Promise<void> => runs(() => backfill(run));

async function backfill({ locale, signal, isInFront }: Backfill): Promise<void> {
  const opened = new Set<string>();
  function dueClosed() {
    const due = dueNow();
    for (const entry of due) if (isInFront(entry.unique_id)) opened.add(noteKeyOf(entry));
    return due.filter((entry) => !opened.has(noteKeyOf(entry)));
  }
  const total = signal.aborted ? 0 : dueClosed().length;
  if (total === 0) return;
  capture('wiki_backfill_started', { due_count: total });
  backfillProgress.set({ ...IDLE, running: true, total });
  const tried = new Set<string>();
  let stoppedBy: StopReason | null = null;
  while (!signal.aborted && !stoppedBy) {
    const entry = dueClosed().find((due) => !tried.has(noteKeyOf(due)));
    if (!entry) break;
    tried.add(noteKeyOf(entry));
    const { kind } = await readEntry(entry, locale).catch(() => ({ kind: 'failed' as const }));
    if (kind === 'skipped') break;
    if (kind !== 'done' && kind !== 'failed' && kind !== 'outdated') stoppedBy = kind;
    const done = Math.min(total, Math.max(0, total - dueClosed().length));
    backfillProgress.set((progress) => ({ ...progress, done }));
  }
  const { done } = backfillProgress.get();
  if (signal.aborted) {
    backfillProgress.set(IDLE);
    return;
  }
  backfillProgress.set({ running: false, done, total, stoppedBy });
  capture('universe_build_finished', {
    done_count: done,
    total_count: total,
    stopped_by: stoppedBy ?? 'none',
  });
}

async function readEntry(entry: NoteRow, locale: Language): Promise<Outcome> {
  const text = noteExtractionText(entry);
  const note = { key: noteKeyOf(entry), text, date: entry.created_at ?? '' };
  const contentHash = hashContent(text);
  const answer = await requestExtraction(note, { store: heldWiki.snapshot().value, locale });
  switch (answer.kind) {
    case 'extraction': {
      if (!(await isGranted('stars'))) return { kind: 'skipped' };
      // An answer to words that are gone says nothing, and would keep the new ones from being read.
      const now = await database.getNoteById(entry.id);
      if (!now || hashContent(noteExtractionText(now)) !== contentHash) return { kind: 'outdated' };
      const found = {
        diff: { noteKey: note.key, createdEntityIds: [], familiarEntityIds: [] } as ExtractionDiff,
      };
      await heldWiki.update((store) => {
        const applied = applyExtraction(store, {
          noteKey: note.key,
          noteDate: note.date,
          contentHash,
          result: answer.extraction,
          noteDates: noteDatesNow(),
          now: nowText(),
        });
        found.diff = applied.diff;
        return applied.store;
      });
      capture('wiki_extraction_succeeded', { entity_count: answer.extraction.entities.length });
      return { kind: 'done', diff: found.diff };
    }
    case 'server-error':
      await noteFailure(note.key, contentHash);
      capture('wiki_extraction_failed');
      return { kind: 'failed' };
    case 'quota-exhausted':
      capture('wiki_quota_reached');
      return { kind: 'quota' };
    case 'network-error':
      return { kind: 'offline' };
    case 'no-consent':
      return { kind: 'skipped' };
    default:
      return { kind: answer.kind };
  }
}

const noteFailure = (noteKey: string, contentHash: string) =>
  heldWiki.update((store) => {
    const before = store.noteStatus[noteKey];
    // Other words have their own tries.
    const attempts = before?.contentHash === contentHash ? before.attempts : 0;
    const status: WikiNoteStatus = {
      state: 'failed',
      attempts: attempts + 1,
      lastAttemptAt: nowText(),
      contentHash,
    };
    return { ...store, noteStatus: { ...store.noteStatus, [noteKey]: status }, updatedAt: nowText() };
  });
