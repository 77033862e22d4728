import { visitsArt } from '@/ui/art/visits.generated';
import type { Picture, PictureSource } from '@/ui/art/picture';
import { giftTreasure } from './friends';
import { GIVERS } from './givers.generated';
import type { Rect } from './types';

/** A drawing on one of the sheets. */
export type GiftCell = {
  sheet: string;
  rect: Rect;
  /** The pixel that is placed on the drawing point. */
  anchor: readonly [x: number, y: number];
};

const FOLDER = 'gifts/';

/** Pictures of pixel art, a point for each pixel. */
export const GIFT_SHEETS: Readonly<Record<string, Picture>> = Object.fromEntries(
  Object.entries(visitsArt).map(([path, sheet]) => [path.slice(FOLDER.length), sheet]),
);

/** Throws when there is no such sheet. */
export function giftSheetSource(name: string): PictureSource {
  const sheet = GIFT_SHEETS[name];
  if (!sheet) throw new Error(`There is no sheet ${name}`);
  return sheet.source;
}

const rects = new Map<string, Rect>(
  Object.entries(GIVERS).flatMap(([friend, { treasures }]) =>
    Object.entries(treasures).map(([slug, rect]) => [`${friend}:${slug}`, rect] as const),
  ),
);

export function treasureCell(treasure: string): GiftCell | null {
  const rect = rects.get(treasure);
  const friend = giftTreasure(treasure)?.friend;
  return rect && friend ? { sheet: `${friend}-treasures`, rect, anchor: [0, 0] } : null;
}
