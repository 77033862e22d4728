import { hashOf } from '@/app/runtime/random';
import { ITEM_BOX_INSET, TREASURE_TILT_CENTRE } from '@/data/items/pageSizes';
import { itemOfKind } from '../itemParts';
import { salvageJson } from '../record/salvageJson';
import type { PageDirection, PageItem, PageItemOf, PageItemRecord, Point, Rect } from '../types';

export const TREASURE_SIZE = { width: 28, height: 28 };
/** Page pixels for one pixel of the art, in an unscaled treasure. */
export const TREASURE_ART_SCALE = 2;
/** The scale at which a visiting friend sets a treasure down. */
export const GIFT_LANDING_SCALE = 1.5;
/** The side of the spot that it covers there. */
export const GIFT_LANDING_SIZE = TREASURE_SIZE.width * GIFT_LANDING_SCALE;
/** Between the last block of an entry and the treasures below it. */
export const END_OF_ENTRY_GAP = 16;

const TOUCH_SIZE = 44;

/** What a friend left, at which visit. */
export type TreasureGift = { friend: string; treasure: string; visit: string };

export const treasureItem = (value: unknown): PageItemOf<'treasure'> | null => itemOfKind(value, 'treasure');

/** A kept treasure has no place until its page opens next. */
export const isWaitingToPlace = (value: unknown): boolean => treasureItem(value)?.placeOnOpen === true;

/** An entry holds at most one treasure of a visit. Keys of other items have no underscore. */
export const treasureItemId = (visit: string): string => `treasure_${visit}`;

export const treasureTilt = (visit: string): number =>
  (hashOf(`${visit}|tilt`) % (2 * TREASURE_TILT_CENTRE + 1)) - TREASURE_TILT_CENTRE;

/** From an item's position to the corner of its scaled art, the same across and down. */
export const treasureCornerInset = (scale: number): number =>
  ITEM_BOX_INSET - (TREASURE_SIZE.width * (scale - 1)) / 2;

/** Whole pixels, and never coarser than the unscaled art. */
export const treasureArtScale = (scale: number): number =>
  Math.max(TREASURE_ART_SCALE, Math.ceil(TREASURE_ART_SCALE * scale));

/** The whole art opens the popover, whatever its scale. */
export const treasureTapZone = (_scale: number): Rect => ({ x: 0, y: 0, ...TREASURE_SIZE });

/** In the item's own pixels, so that a finger finds a small treasure too. */
export const treasureTapPad = (scale: number): number =>
  Math.max(0, (TOUCH_SIZE / scale - TREASURE_SIZE.width) / 2 - ITEM_BOX_INSET);

type Landing = {
  position: Point;
  rotation: number;
  authoredContentWidth: number;
  authoredDirection: PageDirection;
};

export const newTreasure = ({ friend, treasure, visit }: TreasureGift, landing: Landing) => ({
  kind: 'treasure' as const,
  friend,
  treasure,
  visit,
  ...landing,
  scale: GIFT_LANDING_SCALE,
  isNew: false,
});

export const treasureForLater = ({ friend, treasure, visit }: TreasureGift) => ({
  kind: 'treasure' as const,
  friend,
  treasure,
  visit,
  position: { x: 0, y: 0 },
  scale: GIFT_LANDING_SCALE,
  rotation: treasureTilt(visit),
  isNew: false,
  placeOnOpen: true,
});

type TreasureOfVisit = PageItem & { visit: string };

/** A treasure that the record already holds stays where the user put it. */
export function withTreasure(record: PageItemRecord, item: TreasureOfVisit): PageItemRecord {
  const key = treasureItemId(item.visit);
  return Object.hasOwn(record, key) ? record : { ...record, [key]: item };
}

/** The same for a stored record. One that can't be read is left alone: it may hold a page's items. */
export function addTreasureToRecord(
  stored: string | null | undefined,
  item: TreasureOfVisit,
): string | null | undefined {
  const record = stored ? salvageJson(stored, null, (value): PageItemRecord => value) : {};
  const changed = record && withTreasure(record, item);
  return changed === record ? stored : JSON.stringify(changed);
}
