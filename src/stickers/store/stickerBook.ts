import { updateUnlockedStickersCount } from '@/app/analytics/userProperties';
import { createTurns } from '@/app/runtime/waiting/createTurns';
import { createStore } from '@/app/runtime/store';
import { useStore } from '@/app/runtime/useStore';
import { stickerBookRecords as records } from '@/stickers/store/stickerSettings';
import type { DrawType } from '@/stickers/draws/batch';
import { mergeSeasonGuarantee } from '@/stickers/draws/seasonGuarantee';

type Records = typeof records;
type KeptBook = { readonly [Name in keyof Records]: Awaited<ReturnType<Records[Name]['read']>> };

export type StickerBook = KeptBook & {
  /** False until all of it has been read: nothing is written over what can't be read. */
  unlockedStickersHydrated: boolean;
  /** Won since the pickers were last looked at. */
  newlyUnlockedStickers: readonly number[];
  /** Packs that wait to be celebrated. */
  newlyCompletedPacks: readonly number[];
  commonsExhaustedPending: boolean;
  collectionCompletePending: boolean;
  /** How the stickers came that a reveal hands over. */
  lastDrawType: DrawType;
};

export const EMPTY_BOOK: StickerBook = {
  unlockedStickersHydrated: false,
  unlockedStickers: [],
  newlyUnlockedStickers: [],
  customStickerPhotos: [],
  favoriteStickers: [],
  moodStickerHistory: [],
  journalStickerHistory: [],
  decoStickerHistory: [],
  moodStickersOrderedTabs: [],
  journalStickersOrderedTabs: [],
  drawsSinceRare: null,
  batchDraws: null,
  targetedDraws: null,
  pendingStickerPack: null,
  seasonGuarantee: {},
  packSizesCelebrated: {},
  collectionSizeCelebrated: null,
  newlyCompletedPacks: [],
  commonsExhaustedPending: false,
  collectionCompletePending: false,
  lastDrawType: 'standard',
};

/** The one list of the stickers that a user has. */
export const stickerBook = createStore(EMPTY_BOOK);

export const useStickerBook = (): StickerBook => useStore(stickerBook);

const inTurn = createTurns();
let loading: Promise<boolean> | undefined;

/** Tells whether the book is here. One that can't be read is asked for again by whoever comes next. */
export async function loadStickerBook(): Promise<boolean> {
  if (stickerBook.get().unlockedStickersHydrated) return true;
  loading ??= read().finally(() => (loading = undefined));
  return loading;
}

async function read(): Promise<boolean> {
  try {
    const entries = Object.entries(records).map(async ([name, record]) => [name, await record.read()]);
    const kept = Object.fromEntries(await Promise.all(entries)) as KeptBook;
    const armed = stickerBook.get().seasonGuarantee;
    const seasonGuarantee = mergeSeasonGuarantee(kept.seasonGuarantee, armed);
    stickerBook.set((book) => ({ ...book, ...kept, seasonGuarantee, unlockedStickersHydrated: true }));
    if (kept.unlockedStickers.length > 0) updateUnlockedStickersCount(kept.unlockedStickers.length);
    // A letter has promised something before the book was here.
    if (Object.keys(armed).length > 0) void changeBook({ seasonGuarantee });
    return true;
  } catch (error) {
    console.warn('The sticker book can’t be read:', error);
    return false;
  }
}

export async function needStickerBook(): Promise<void> {
  if (!(await loadStickerBook())) throw new Error('The sticker book can’t be read');
}

const unstored = new Set<string>();

/** Shows the change at once, and tells whether it is stored. Only for a book that is here. */
export function changeBook(change: Partial<StickerBook>): Promise<boolean> {
  stickerBook.set((book) => ({ ...book, ...change }));
  for (const name of Object.keys(change)) unstored.add(name);
  return inTurn(storeChanges);
}

/**
 * In the order of the records, and all as of one moment: a pack leaves only when its stickers are stored. What fails is
 * tried with the next change.
 */
async function storeChanges(): Promise<boolean> {
  const book: Readonly<Record<string, unknown>> = stickerBook.get();
  const changed = Object.entries(records).filter(([name]) => unstored.has(name));
  unstored.clear();
  for (const [at, [name, { set }]] of changed.entries()) {
    if (await set(book[name])) continue;
    for (const [left] of changed.slice(at)) unstored.add(left);
    return false;
  }
  return true;
}

/** Waits for the book, and rejects when it can't be read or written: nothing passes for stored that isn't. */
export async function storeInBook(change: (book: StickerBook) => Partial<StickerBook>): Promise<void> {
  await needStickerBook();
  if (!(await changeBook(change(stickerBook.get())))) throw new Error('The sticker book is not stored');
}
