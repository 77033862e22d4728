import { TIER_STYLES, tierOf, type StickerMaterial } from '../tierStyles';

/** What the border of a sticker is painted with. */
export type DieCutMode = 'plain' | 'glitter' | 'rainbow';

export const modeOf = (material: StickerMaterial): DieCutMode => {
  if (material.kind !== 'glitter') return 'plain';
  return material.foil === 'rainbow' ? 'rainbow' : 'glitter';
};

export const dieCutModeOf = (sticker: { tier?: unknown }): DieCutMode =>
  modeOf(TIER_STYLES[tierOf(sticker)].material);

/** Width of the white edge around a sticker of that size, in points. The art keeps within it. */
export const cutLineWidth = (size: number): number => Math.max(2.5, size * 0.045);

export const DIE_CUT_EMPTY_COLORS = { grid: '#EDE6FA', sheet: '#E4DAFA' } as const;
