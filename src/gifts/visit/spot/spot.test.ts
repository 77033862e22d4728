import { expect, it } from 'vitest';
import { newTreasure } from '@/data/items/treasures/treasure';
import type { PageItemRecord } from '@/data/items/types';
import { giftFreeSpace } from './giftFreeSpace';
import { giftSpaceIsFree, giftStandBox, pickGiftSpot, treasurePositionAt } from './pickGiftSpot';

const stand = { width: 69, height: 84 };
const pageBox = { x: 0, y: 60, width: 390 };

const spaceWith = (textBottom: number, items: PageItemRecord = {}, rtl = false) =>
  giftFreeSpace({ view: { x: 0, y: 60, width: 390, height: 640 }, pageBox, textBottom, items, rtl });

const seeds = Array.from({ length: 40 }, (_, i) => `gift:2026-10-14:free:journal:${i}`);

it.each([false, true])('finds space for treasure and friend below the text (right to left: %s)', (rtl) => {
  const sticker = { stickerObj: { id: 1 }, position: { x: 150, y: 420 }, scale: 1 };
  const space = spaceWith(300, { sticker }, rtl);
  const isFree = giftSpaceIsFree(space);
  const spots = seeds.map((seed) => pickGiftSpot(space, { seed, rtl, stand }));
  for (const spot of spots) {
    expect(spot.atEnd).toBe(false);
    expect(spot.y).toBeGreaterThan(360);
    expect(isFree({ x: spot.x, y: spot.y, width: 42, height: 42 })).toBe(true);
    expect(isFree(giftStandBox(spot, stand, rtl))).toBe(true);
  }
  expect(spots).toEqual(seeds.map((seed) => pickGiftSpot(space, { seed, rtl, stand })));
  expect(new Set(spots.map(({ x, y }) => `${x},${y}`)).size).toBeGreaterThan(20);
});

it('puts the treasure below everything if there is no free space', () => {
  const spot = pickGiftSpot(spaceWith(600), { seed: 'a', rtl: false, stand });
  expect(spot).toMatchObject({ atEnd: true, x: 24, y: 60 + 600 + 16 });
});

it.each([false, true])('finds a treasure where it was left (right to left: %s)', (rtl) => {
  const spot = { x: 100, y: 480 };
  const position = treasurePositionAt(spot, pageBox, rtl);
  const gift = { friend: 'rocco', treasure: 'rocco:key', visit: 'a' };
  const landing = { position, rotation: 0, authoredContentWidth: 390, authoredDirection: 'ltr' as const };
  expect(spaceWith(0, { a: newTreasure(gift, landing) }, rtl).treasures).toEqual([spot]);
});
