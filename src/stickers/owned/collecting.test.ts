import { beforeEach, expect, it, vi } from 'vitest';
import { remoteConfig } from '@/app/remote/config/remoteConfig';
import { REMOTE_SETTINGS } from '@/app/remote/remoteSettings';
import { seededRandom } from '@/app/runtime/random';
import { noonOf, shiftDay } from '@/app/runtime/shiftDay';
import { keyValue } from '@/platform/keyValue';
import { stickerCatalog } from '@/stickers/catalog/catalogState';
import { loadStickerCatalog } from '@/stickers/catalog/loadStickerCatalog';
import { selectFeaturedPack } from '@/stickers/rules/packOrder';
import { buildPackSummaries } from '@/stickers/rules/packSummary';
import { EMPTY_BOOK, loadStickerBook, stickerBook } from '@/stickers/store/stickerBook';
import { isCollectionComplete } from './collection';
import { drawBatch, drawTargeted } from './draws';
import { updateUnlockedStickers, updateUnlockedStickersBatch } from './grants';

const settings = Object.fromEntries(
  Object.values(REMOTE_SETTINGS).map(({ key, fallback }) => [key, fallback]),
);

beforeEach(async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: noonOf('2026-01-01') });
  await keyValue.removeMany(await keyValue.keys());
  stickerBook.set(EMPTY_BOOK);
  await Promise.all([remoteConfig.setDefaults(settings), loadStickerBook(), loadStickerCatalog()]);
  return () => {
    vi.useRealTimers();
    vi.restoreAllMocks();
  };
});

const nearestPack = () => {
  const { tabData, newStickerIds } = stickerCatalog.get();
  const owned = new Set(stickerBook.get().unlockedStickers);
  return selectFeaturedPack(buildPackSummaries(tabData, new Set(newStickerIds), owned));
};

it('fills the book in about a hundred days, with the commons first', async () => {
  for (const seed of ['Ann', 'Ben', 'Cleo']) {
    vi.spyOn(Math, 'random').mockImplementation(seededRandom(seed));
    stickerBook.set({ ...EMPTY_BOOK, unlockedStickersHydrated: true });
    let day = 0;
    let lastCommonOn = 0;
    while (!isCollectionComplete() && day < 200) {
      day += 1;
      vi.setSystemTime(noonOf(shiftDay('2026-01-01', day)));
      await updateUnlockedStickersBatch(drawBatch() ?? []);
      const pack = nearestPack();
      const drawn = pack && drawTargeted(pack.tab.id, pack.stickerIds);
      if (drawn) await updateUnlockedStickers(drawn);
      expect([drawBatch(), drawTargeted(23, [])]).toEqual([undefined, undefined]);
      if (!lastCommonOn && stickerBook.get().commonsExhaustedPending) lastCommonOn = day;
    }
    expect([lastCommonOn > 80, lastCommonOn < day, day]).toEqual([true, true, 99]);
    expect(new Set(stickerBook.get().unlockedStickers).size).toBe(stickerBook.get().unlockedStickers.length);
  }
});
