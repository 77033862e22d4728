import { passSeasonPolicy, type PassSeason } from '../calendar/seasons';
import { useLiveSeason } from '../calendar/useSeasonsInForce';

/** The season of today, if it has a shop. */
export function useShopEventSeason(): PassSeason | null {
  const season = useLiveSeason();
  return season && passSeasonPolicy(season).layout === 'shop' ? season : null;
}
