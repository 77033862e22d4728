import { catalogGate, type CatalogGate } from '@/room/catalogue/catalogGate';
import { PASS_SEASONS, type PassSeason } from '@/season/calendar/seasons';
import { useLiveSeason, usePassToday } from '@/season/calendar/useSeasonsInForce';
import { joinGiftsOn, roofPicksOn, seasonShelfOf, trackPiecesOn } from '@/season/pieces/seasonPieces';

/** What is sold today, for everybody who lists pieces. */
export const useCatalogGate = (): CatalogGate => gateOn(usePassToday(), useLiveSeason());

/** The catalogue's gate on a day. What a season gives away isn't sold in its own days, also while it is switched off. */
export function gateOn(today: string, live: PassSeason | null = null): CatalogGate {
  const gifts = live ? [] : [...joinGiftsOn(PASS_SEASONS, today), ...roofPicksOn(PASS_SEASONS, today)];
  return catalogGate(today, seasonShelfOf(live), new Set([...gifts, ...trackPiecesOn(PASS_SEASONS, today)]));
}
