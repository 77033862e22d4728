import { capture } from '@/app/analytics/capture';
import { updateUnlockedStickersCount } from '@/app/analytics/userProperties';
import { stickerSettings } from '@/stickers/store/stickerSettings';
import { stickerCatalog } from '@/stickers/catalog/catalogState';
import { loadStickerCatalog } from '@/stickers/catalog/load/loadStickerCatalog';
import type { DrawType } from '@/stickers/draws/batch';
import { shouldCelebrateCollectionComplete } from '@/stickers/draws/daily';
import { buildTierPools } from '@/stickers/draws/tiers';
import { buildPackSummaries, isCompletionCausedBy, shouldCelebratePack } from '@/stickers/rules/packSummary';
import { CURRENT_STICKER_SEASON } from '@/stickers/season/seasons';
import { changeBook, stickerBook, type StickerBook } from '@/stickers/store/stickerBook';
import { collectionTargets, isCollectionComplete, isSurpriseOwed } from './collection';
import { tierOf } from './drawFacts';

const { surpriseStickerId } = CURRENT_STICKER_SEASON;

/**
 * The one way in which stickers become the user's. They are at once; the promise waits for what they complete, and gives
 * those that were new.
 */
export async function keepStickers(
  ids: readonly number[],
  drawType: DrawType,
  change: Partial<StickerBook> = {},
): Promise<number[]> {
  const { unlockedStickers, newlyUnlockedStickers } = stickerBook.get();
  const owned = new Set(unlockedStickers);
  const fresh = Array.from(new Set(ids)).filter((id) => !owned.has(id));
  await changeBook({
    ...change,
    ...(fresh.length > 0 && {
      unlockedStickers: [...unlockedStickers, ...fresh],
      newlyUnlockedStickers: [...newlyUnlockedStickers, ...fresh],
    }),
  });
  if (fresh.length > 0) updateUnlockedStickersCount(stickerBook.get().unlockedStickers.length);
  const causes = fresh.filter((id) => id !== surpriseStickerId);
  if (causes.length > 0) await celebrate(new Set(causes), drawType);
  return fresh;
}

async function celebrate(causes: ReadonlySet<number>, drawType: DrawType) {
  await loadStickerCatalog();
  await recordPacks(causes, drawType);
  // Its moment takes the place of the collection's.
  if (isSurpriseOwed()) {
    recordCollection();
    const given = await keepStickers([surpriseStickerId], 'reward');
    if (given.length > 0) capture('surprise_sticker_earned', { sticker_id: String(surpriseStickerId) });
  }
  if (recordCollection()) void changeBook({ collectionCompletePending: true });
  await noticeLastCommon();
}

/** Packs that were complete before are recorded without a word. */
async function recordPacks(causes: ReadonlySet<number>, drawType: DrawType) {
  const { tabData, allStickersMap } = stickerCatalog.get();
  const { unlockedStickers, packSizesCelebrated, newlyCompletedPacks } = stickerBook.get();
  const free = Array.from(allStickersMap.values()).filter(({ locked }) => !locked);
  const owned = new Set([...unlockedStickers, ...free.map(({ id }) => id)]);
  const complete = buildPackSummaries(tabData, new Set(allStickersMap.keys()), owned).filter((pack) =>
    shouldCelebratePack(pack, packSizesCelebrated),
  );
  if (complete.length === 0) return;
  const caused = complete.filter((pack) => isCompletionCausedBy(pack, causes));
  for (const { tab, totalCount } of caused)
    capture('pack_completed', { pack_id: String(tab.id), pack_size: totalCount, draw_type: drawType });
  await changeBook({
    packSizesCelebrated: {
      ...packSizesCelebrated,
      ...Object.fromEntries(complete.map(({ tab, totalCount }) => [tab.id, totalCount])),
    },
    newlyCompletedPacks: [...newlyCompletedPacks, ...caused.map(({ tab }) => tab.id)],
  });
}

/** Tells whether the collection has just become whole. */
function recordCollection(): boolean {
  const size = collectionTargets().length;
  const celebrated = stickerBook.get().collectionSizeCelebrated ?? 0;
  if (!shouldCelebrateCollectionComplete(size, isCollectionComplete(), celebrated)) return false;
  void changeBook({ collectionSizeCelebrated: size });
  capture('collection_completed', { catalog_size: size });
  return true;
}

async function noticeLastCommon() {
  const { newStickerIds } = stickerCatalog.get();
  const hasCommons = newStickerIds.some((id) => (tierOf(id) ?? 'common') === 'common');
  const left = buildTierPools(newStickerIds, new Set(stickerBook.get().unlockedStickers), tierOf);
  const isOver = hasCommons && left.common.length === 0 && left.rare.length + left.epic.length > 0;
  if (isOver && !(await stickerSettings.getCommonsExhaustedShownAsync()))
    void changeBook({ commonsExhaustedPending: true });
}
