import type { GiftCell } from '@/gifts/catalogue/treasureCell';

// TODO: The sprite with its white outline, once the gift sheets can be drawn.
export const TreasureArt = (_props: { cell: GiftCell; artScale: number }) => null;
