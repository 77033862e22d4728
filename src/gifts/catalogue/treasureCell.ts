import type { BuiltInPicture } from '@/data/items/types';

/** A sprite on one of the gift sheets. */
export type GiftCell = {
  sheet: string;
  rect: readonly [x: number, y: number, width: number, height: number];
  anchor: readonly [x: number, y: number];
};

// TODO: The catalogue of gift friends and their sheets; until then no treasure has art.
export const GIFT_SHEETS: Readonly<Record<string, BuiltInPicture>> = {};

export const treasureCell = (_treasure: string): GiftCell | null => null;

export const sheetSize = (_sheet: string): readonly [width: number, height: number] => [0, 0];

/** The art's silhouette in white, `pad` pixels larger on every side, as a data address; null when it can't be drawn. */
export const treasureDieCutDataUri = async (
  _treasure: string,
  _scale: number,
  _pad: number,
): Promise<string | null> => null;
