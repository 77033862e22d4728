import { monthKeyOf } from '@/app/runtime/days/dayKey';
import { catalogGate, NO_SEASON_SHELF, type CatalogGate } from '@/room/catalogue/catalogGate';
import { SEASON_GIFTS } from '@/room/catalogue/surfaces.generated';
import { useLocalDateString } from '@/ui/locale/days/useLocalDateString';

/** What is sold today, for everybody who lists pieces. */
// TODO: The season's own shelf, once there are seasons.
export const useCatalogGate = (): CatalogGate => gateOn(useLocalDateString());

/** Nobody pays in a season's own month for what it gives away. */
export function gateOn(today: string): CatalogGate {
  const gifts = Object.entries(SEASON_GIFTS).find(([begin]) => monthKeyOf(begin) === monthKeyOf(today))?.[1];
  return catalogGate(today, NO_SEASON_SHELF, new Set(gifts && [...gifts.joinGifts, ...gifts.roofPicks]));
}
