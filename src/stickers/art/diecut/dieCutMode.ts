import { TIER_STYLES, tierOf, type StickerMaterial } from '../tierStyles';

/** What the border is painted with: white, the glitter of a tier, the pastels of a missing legendary, one colour. */
export type DieCutMode = 'plain' | 'glitter' | 'rainbow' | 'pastel' | `#${string}`;

function modeOf(material: StickerMaterial): DieCutMode {
  if (material.kind !== 'glitter') return 'plain';
  return material.foil === 'rainbow' ? 'rainbow' : 'glitter';
}

export const dieCutModeOf = (sticker: { tier?: unknown }): DieCutMode =>
  modeOf(TIER_STYLES[tierOf(sticker)].material);

/** Width of the edge around a sticker of that size, in points. The art keeps within it. */
export const cutLineWidth = (size: number): number => Math.max(2.5, size * 0.045);

export const DIE_CUT_EMPTY_COLORS = { grid: '#EDE6FA', sheet: '#E4DAFA' } as const;
