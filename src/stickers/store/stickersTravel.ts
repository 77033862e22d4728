import { isFiniteNumber, isText } from '@/data/store/json';
import { travellingRecord, type DeviceStateDoor } from '@/sync/devicestate/travellingRecord';
import { needStickerBook, stickerBook, storeInBook } from './stickerBook';

type Name = 'unlockedStickers' | 'customStickerPhotos';
type Clean = (value: unknown) => readonly (number | string)[];

const ids = (value: unknown): readonly number[] => (Array.isArray(value) ? value.filter(isFiniteNumber) : []);

const fileNames = (value: unknown): readonly string[] =>
  Array.isArray(value)
    ? value.filter(isText).flatMap((path) => path.slice(path.lastIndexOf('/') + 1) || [])
    : [];

const union = <Member>(some: readonly Member[], others: readonly Member[]): readonly Member[] =>
  Array.from(new Set([...some, ...others]));

/** Whatever the sync brings, nothing that the user has goes away. */
const door = (name: Name, clean: Clean): DeviceStateDoor => ({
  async read() {
    await needStickerBook();
    return stickerBook.get()[name];
  },
  write: (update) => storeInBook((book) => ({ [name]: union(clean(book[name]), clean(update(book[name]))) })),
});

const growing = (name: Name, clean: Clean) =>
  travellingRecord({
    clean,
    canonical: (members) => members.map(String).toSorted(),
    isEmpty: (members) => members.length === 0,
    growOnly: name === 'unlockedStickers',
    merge: union,
    door: door(name, clean),
  });

/** What of the sticker book travels between devices. */
export const STICKERS_TRAVEL = {
  unlockedStickers: growing('unlockedStickers', ids),
  customStickerPhotos: growing('customStickerPhotos', fileNames),
};

/** Stickers of a backup join those that are here, and aren't shown as new. */
export const updateUnlockedStickersFromBackup = (list: unknown): Promise<void> =>
  storeInBook(({ unlockedStickers }) => {
    const joined = union(unlockedStickers, ids(list));
    return joined.length > unlockedStickers.length ? { unlockedStickers: joined } : {};
  });
