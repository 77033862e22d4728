import { createStore } from '@/app/runtime/store';
import { useStore } from '@/app/runtime/useStore';
import type { JournalStickerPack, ScrapbookPack, StickerRecord, StickerTab } from './records';

export type StickerCatalog = {
  /** True once the load has ended, well or not. */
  dataLoadComplete: boolean;
  moodsStickers: readonly StickerRecord[];
  basicStickers: readonly StickerRecord[];
  nolloFriendsStickers: readonly StickerRecord[];
  /** The picker's tabs, packs among them. */
  tabData: readonly StickerTab[];
  /** Without special stickers and those of scrapbook packs. */
  allStickers: readonly StickerRecord[];
  /** Every sticker there is. */
  allStickersMap: ReadonlyMap<number, StickerRecord>;
  allJournalStickerTabs: readonly StickerTab[];
  journalStickerPacks: readonly JournalStickerPack[];
  decoStickerTabData: readonly StickerTab[];
  scrapbookPacks: readonly ScrapbookPack[];
  /** What draws can give. */
  newStickerIds: readonly number[];
  whatsNewStickerIds: readonly number[];
  showWhatsNew: boolean;
  /** This start has met new data. */
  isNewStickerDownloaded: boolean;
};

export const NO_CATALOG: StickerCatalog = {
  dataLoadComplete: false,
  moodsStickers: [],
  basicStickers: [],
  nolloFriendsStickers: [],
  tabData: [],
  allStickers: [],
  allStickersMap: new Map(),
  allJournalStickerTabs: [],
  journalStickerPacks: [],
  decoStickerTabData: [],
  scrapbookPacks: [],
  newStickerIds: [],
  whatsNewStickerIds: [],
  showWhatsNew: false,
  isNewStickerDownloaded: false,
};

/** Every sticker that the app can show. It changes only when it has loaded. */
export const stickerCatalog = createStore(NO_CATALOG);

/** Only for this run: `setWhatsNewModalVisibleAsync` stores it. */
const setShowWhatsNew = (showWhatsNew: boolean) =>
  stickerCatalog.set((catalog) => ({ ...catalog, showWhatsNew }));

type Id = number | string | null | undefined;

const withLookUp = (catalog: StickerCatalog) => ({
  ...catalog,
  findStickerFromId: (id: Id): StickerRecord | undefined => catalog.allStickersMap.get(Number(id)),
  setShowWhatsNew,
});

export const useStickerCatalog = () => withLookUp(useStore(stickerCatalog));
