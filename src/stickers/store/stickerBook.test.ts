import { beforeEach, expect, it, vi } from 'vitest';
import { StorageKeys } from '@/data/store/StorageKeys';
import { keyValue } from '@/platform/keyValue';
import type { PendingStickerPack } from '@/stickers/draws/packSet';
import { drawBatch } from '@/stickers/owned/draws';
import { grantRewardStickers } from '@/stickers/owned/grantRewardStickers';
import { takePendingPack } from '@/stickers/owned/pendingPack';
import { deviceStateDoor, mergeDeviceState } from '@/sync/devicestate/deviceState';
import { addCustomStickerPhoto, rememberSticker } from './bookChanges';
import { changeBook, EMPTY_BOOK, loadStickerBook, stickerBook } from './stickerBook';

const storedOf = async (key: keyof typeof StorageKeys): Promise<unknown> =>
  JSON.parse((await keyValue.get(StorageKeys[key])) ?? 'null');

/** As at a start of the app. */
async function openBook() {
  stickerBook.set(EMPTY_BOOK);
  return loadStickerBook();
}

const packOf = (id: number): PendingStickerPack => {
  const member = { id, tier: 'common', season: false, poolPhase: 'full' } as const;
  return {
    first: { members: [{ ...member, pityTriggered: false, dailyRareForced: false }], drawsSinceRareNext: 1 },
    next: null,
    start: { drawsSinceRare: 0, guaranteeRare: false },
  };
};

beforeEach(async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  await keyValue.removeMany(await keyValue.keys());
  await keyValue.set(StorageKeys.UNLOCKED_STICKERS, '[14,146]');
  return () => vi.restoreAllMocks();
});

it('writes nothing over stickers that can’t be read, and asks for them again', async () => {
  const get = vi.spyOn(keyValue, 'get').mockRejectedValue(new Error('locked'));
  expect(await openBook()).toBe(false);
  expect(drawBatch()).toBeUndefined();
  await expect(grantRewardStickers([9003])).rejects.toThrow('can’t be read');
  await expect(addCustomStickerPhoto('a.png')).rejects.toThrow('can’t be read');
  get.mockRestore();
  expect(await Promise.all([grantRewardStickers([9003]), grantRewardStickers([9003, 9004])])).toEqual([
    [9003],
    [9004],
  ]);
  expect(await storedOf('UNLOCKED_STICKERS')).toEqual([14, 146, 9003, 9004]);
});

it('keeps a pack until its stickers are stored', async () => {
  const pack = packOf(15);
  await openBook();
  await changeBook({ pendingStickerPack: pack });
  const set = vi.spyOn(keyValue, 'set').mockRejectedValue(new Error('full'));
  expect(await takePendingPack('first')).toEqual([15]);
  expect(await takePendingPack('first')).toEqual([]);
  set.mockRestore();
  expect(await storedOf('PENDING_STICKER_PACK')).toEqual(pack);

  rememberSticker('moodStickerHistory', 15);
  await vi.waitFor(async () => expect(await storedOf('PENDING_STICKER_PACK')).toBeNull());
  expect(await storedOf('UNLOCKED_STICKERS')).toEqual([14, 146, 15]);
});

it('lets no pack go with a change that was being stored before its stickers came', async () => {
  await openBook();
  const pendingStickerPack = packOf(15);
  const isPackStored: boolean[] = [];
  const set = keyValue.set;
  vi.spyOn(keyValue, 'set').mockImplementation(async (key, value) => {
    if (key === StorageKeys.DRAWS_SINCE_RARE && isPackStored.length === 0) {
      isPackStored.push(false);
      void takePendingPack('first');
    }
    if (key === StorageKeys.UNLOCKED_STICKERS)
      isPackStored.push((await storedOf('PENDING_STICKER_PACK')) !== null);
    await set(key, value);
  });
  await changeBook({ drawsSinceRare: 3, pendingStickerPack });
  await changeBook({});
  expect(isPackStored).toEqual([false, true]);
  expect(await storedOf('PENDING_STICKER_PACK')).toBeNull();
});

it.each([
  ['another device', { incoming: [146, 7], stickers: [14, 146, 7] }],
  ['a broken value', { incoming: 'oops', stickers: [14, 146] }],
  ['an empty one', { incoming: [], stickers: [14, 146] }],
])('loses no sticker to %s', async (_, { incoming, stickers }) => {
  await openBook();
  const door = deviceStateDoor('unlockedStickers');
  const times = { localAt: 0, incomingAt: 9 };
  await door?.write((held) => mergeDeviceState('unlockedStickers', held, incoming, times));
  await door?.write(() => incoming);
  expect([await storedOf('UNLOCKED_STICKERS'), stickerBook.get().newlyUnlockedStickers]).toEqual([
    stickers,
    [],
  ]);
});
