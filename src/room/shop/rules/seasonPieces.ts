import { ROOM_CATALOG } from '@/room/catalogue/furniture';
import { ROOF_CATALOG } from '@/room/catalogue/roofs';
import { FLOOR_CATALOG, WALL_CATALOG, WINDOW_CATALOG } from '@/room/catalogue/surfaceLines';
import { WARDROBE_CATALOG } from '@/room/catalogue/wardrobe';

// TODO: Each season's own order, once there are seasons.
const ranks = new Map(
  [ROOM_CATALOG, WARDROBE_CATALOG, WALL_CATALOG, FLOOR_CATALOG, WINDOW_CATALOG, ROOF_CATALOG]
    .flat()
    .flatMap(({ id, plusGiftFrom }) => (plusGiftFrom ? { id, begin: plusGiftFrom } : []))
    .toSorted((one, other) => other.begin.localeCompare(one.begin))
    .map(({ id }, rank) => [id, rank]),
);

export const isSeasonPiece = (id: string): boolean => ranks.has(id);
/** The newest season's pieces come first. */
export const seasonPieceRank = (id: string): number | undefined => ranks.get(id);
