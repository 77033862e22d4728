import { DIE_CUT_PAD } from '@/data/items/pageSizes';
import { TREASURE_ART_SCALE, TREASURE_SIZE } from '@/data/items/treasures/treasure';
import type { GiftCell } from '@/gifts/catalogue/treasureCell';
import { PixelSprite } from '@/gifts/sprites/PixelSprite';

/**
 * The treasure's drawing, centered in its box, with a white border like a die-cut sticker. `artScale` sets how
 * sharp it is, not its size on the page.
 */
export function TreasureArt({ cell, artScale }: { cell: GiftCell; artScale: number }) {
  const [, , width, height] = cell.rect;
  return (
    <PixelSprite
      cell={cell}
      x={(TREASURE_SIZE.width - width * TREASURE_ART_SCALE) / 2}
      y={(TREASURE_SIZE.height - height * TREASURE_ART_SCALE) / 2}
      scale={TREASURE_ART_SCALE}
      edge={DIE_CUT_PAD}
      zoom={artScale / TREASURE_ART_SCALE}
    />
  );
}
