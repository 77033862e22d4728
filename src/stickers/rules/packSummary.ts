import type { StickerRecord, StickerTab } from '@/stickers/catalog/records';

/** How much of a pack a user has. */
export type PackSummary = {
  tab: StickerTab;
  /** Those that the catalog knows. */
  stickerIds: readonly number[];
  ownedCount: number;
  totalCount: number;
};

/** A sticker as the collection shows it. */
export type CollectionStickerItem = StickerRecord & { isOwned: boolean };

type Ids = ReadonlySet<number>;

/** What isn't locked is everybody's. */
export const isStickerOwned = (sticker: Pick<StickerRecord, 'id' | 'locked'>, ownedIds: Ids): boolean =>
  !sticker.locked || ownedIds.has(sticker.id);

export function summarizePack(tab: StickerTab, knownIds: Ids, ownedIds: Ids): PackSummary {
  const stickerIds = tab.stickerIds.filter((id) => knownIds.has(id));
  return {
    tab,
    stickerIds,
    ownedCount: stickerIds.filter((id) => ownedIds.has(id)).length,
    totalCount: stickerIds.length,
  };
}

const collectable = (tabs: readonly StickerTab[]) => tabs.filter((tab) => tab.collectable === true);

/** What can be won; all else is free or given. */
export const collectableStickerIds = (tabs: readonly StickerTab[]): Ids =>
  new Set(collectable(tabs).flatMap(({ stickerIds }) => stickerIds));

/** The packs, those with the most stickers first. */
export const buildPackSummaries = (
  tabs: readonly StickerTab[],
  knownIds: Ids,
  ownedIds: Ids,
): PackSummary[] =>
  collectable(tabs)
    .map((tab) => summarizePack(tab, knownIds, ownedIds))
    .toSorted((a, b) => b.ownedCount - a.ownedCount);

export const isPackComplete = ({ ownedCount, totalCount }: PackSummary): boolean =>
  totalCount > 0 && ownedCount >= totalCount;

/** A pack that has grown since can be completed again. */
export const shouldCelebratePack = (
  pack: PackSummary,
  celebratedSizes: Readonly<Record<string, number>>,
): boolean => isPackComplete(pack) && pack.totalCount > (celebratedSizes[pack.tab.id] ?? 0);

export const isCompletionCausedBy = ({ stickerIds }: PackSummary, newIds: Ids): boolean =>
  stickerIds.some((id) => newIds.has(id));

export const findPackIdForSticker = (tabs: readonly StickerTab[], stickerId: number): number | null =>
  collectable(tabs).find(({ stickerIds }) => stickerIds.includes(stickerId))?.id ?? null;
