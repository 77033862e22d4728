import type { JournalStickerPack, StickerRecord, StickerTab } from '../records';

/** As the files have it: any text can stand for the tier. */
type FileSticker = Omit<StickerRecord, 'tier' | 'fileName'> & { fileName: string; tier?: string };
type Stickers = readonly FileSticker[];

export type DataFiles = {
  catalog: {
    version?: string;
    whatsNewVersion?: string;
    moods: Stickers;
    basic: Stickers;
    nolloFriends: Stickers;
    tabs: readonly StickerTab[];
  };
  journal: {
    tabs: readonly StickerTab[];
    packs: readonly JournalStickerPack[];
    stickers: Stickers;
    scrapbookPacks?: unknown;
  };
  draws: { data: readonly number[]; whatsNew: readonly number[] };
};

/** The app starts without them. */
export async function readDataFiles(): Promise<DataFiles> {
  const [catalog, journal, draws] = await Promise.all([
    import('./data_next.json'),
    import('./journalStickerData.json'),
    import('./newStickers.json'),
  ]);
  return { catalog: catalog.default, journal: journal.default, draws: draws.default };
}
