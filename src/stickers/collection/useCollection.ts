import type { Navigation } from '@/app/navigation/routes';
import { useRemoteConfig } from '@/app/remote/useRemoteConfig';
import { STICKER_DRAWS_HERE } from '@/app/runtime/build/buildSwitches';
import { sortPackSummaries, type PackSortMode } from '@/stickers/rules/packOrder';
import { buildPackSummaries, isStickerOwned, type PackSummary } from '@/stickers/rules/packSummary';
import { CURRENT_STICKER_SEASON } from '@/stickers/season/seasons';
import { useData } from '@/stickers/store/useData';
import { countDrawable } from './drawable';
import type { TargetedDraw } from './targetedDraw';

export type Collection = ReturnType<typeof useCollection>;

/** All that the sticker book shows. */
export function useCollection(navigation: Pick<Navigation, 'navigate'>, order: PackSortMode) {
  const data = useData();
  const { allStickers, allStickersMap, tabData, unlockedStickers, targetedDrawsUsedToday } = data;
  const drawsADay = useRemoteConfig().getTargetedDrawsPerDay();
  const unlocked = new Set(unlockedStickers);
  const items = allStickers.map((sticker) => ({ ...sticker, isOwned: isStickerOwned(sticker, unlocked) }));
  const byId = new Map(items.map((item) => [item.id, item]));
  const owned = new Set(items.flatMap(({ id, isOwned }) => (isOwned ? id : [])));
  const packs = sortPackSummaries(buildPackSummaries(tabData, new Set(allStickersMap.keys()), owned), order);
  const isOfSeason = ({ tab }: PackSummary) => tab.id === CURRENT_STICKER_SEASON.packTabId;
  const seasonPack = packs.find(isOfSeason);
  const otherPacks = packs.filter((pack) => !isOfSeason(pack));

  /** None where stickers are drawn elsewhere. */
  const getTargetedDraw = ({ tab, stickerIds }: PackSummary): TargetedDraw | null =>
    STICKER_DRAWS_HERE
      ? {
          drawableRemaining: countDrawable(stickerIds, data, data),
          remaining: Math.max(0, drawsADay - targetedDrawsUsedToday),
          onDraw: () =>
            navigation.navigate('StickerResult', { targetedPack: { packId: tab.id, stickerIds } }),
        }
      : null;
  return {
    items,
    seasonPack,
    otherPacks,
    /** In the order of the book's pages: the season opens it. */
    summaries: seasonPack ? [seasonPack, ...otherPacks] : otherPacks,
    tabs: tabData,
    findStickerFromId: data.findStickerFromId,
    getPackItems: ({ stickerIds }: PackSummary) => stickerIds.flatMap((id) => byId.get(id) ?? []),
    getTargetedDraw,
  };
}
