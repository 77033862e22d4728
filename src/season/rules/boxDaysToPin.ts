import type { LedgerGrant, RoomLedger } from '@/coins/ledger/ledger';
import { seasonCovering, seasonsInForce } from '../calendar/calendar';
import type { SeasonOverrides } from '../calendar/parseSeasonOverrides';
import { PASS_SEASONS, passSeasonPolicy } from '../calendar/seasons';
import { boxDaysGrant, hasPinnedBoxDays } from './passBoxes';

/** Written with a season's first check-in: its boxes stay on the days on which they were then. */
export function boxDaysToPin(
  ledger: RoomLedger,
  today: string,
  overridesOf: (seasonKey: string) => SeasonOverrides,
): LedgerGrant[] {
  const season = seasonCovering(seasonsInForce(PASS_SEASONS, overridesOf), today);
  if (!season || passSeasonPolicy(season).layout !== 'shop' || hasPinnedBoxDays(ledger, season.key))
    return [];
  return [boxDaysGrant(season.key, overridesOf(season.key))];
}
