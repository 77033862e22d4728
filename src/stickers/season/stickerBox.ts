import { isFiniteNumber, listOf } from '@/data/store/json';
import type { LedgerGrant, RoomLedger } from '@/coins/ledger/ledger';
import { pickFrom, type Random } from '@/stickers/draws/tiers';
import { seasonCollectableIds, type StickerSeason } from './seasons';

/** Stickers in a season's box, as far as there are new ones. */
export const STICKER_BOX_SIZE = 5;

const rowId = ({ key }: StickerSeason) => `sticker-box:${key}`;

const missing = (season: StickerSeason, packIds: readonly number[], owned: readonly number[]) =>
  seasonCollectableIds(season, packIds).filter((id) => !owned.includes(id));

/** The season's own sticker first, then any of the pack that the user lacks. */
export function pickStickerBox(
  season: StickerSeason,
  packIds: readonly number[],
  owned: readonly number[],
  random: Random = Math.random,
): number[] {
  let left = missing(season, packIds, owned);
  const picked: number[] = [];
  while (picked.length < STICKER_BOX_SIZE && left.length > 0) {
    const isFirst = picked.length === 0 && left.includes(season.boxStickerId);
    const id = isFirst ? season.boxStickerId : pickFrom(left, random);
    left = left.filter((other) => other !== id);
    if (id !== undefined) picked.push(id);
  }
  return picked;
}

/** In the room's ledger, so that every device of the user gives the same stickers, once. */
export const stickerBoxRow = (season: StickerSeason, stickers: readonly number[]): LedgerGrant => ({
  id: rowId(season),
  source: 'sticker_season_box',
  amount: 0,
  stickers,
});

/** What the season's box has given; null while it is shut. */
function stickerBoxClaim({ grants }: RoomLedger, season: StickerSeason): number[] | null {
  const row = grants.find(({ id }) => id === rowId(season));
  if (!row) return null;
  return listOf(row.stickers).filter(isFiniteNumber);
}

/** Given by the box, perhaps on another device, but not here yet. */
export const stickerBoxMissing = (
  ledger: RoomLedger,
  season: StickerSeason,
  owned: readonly number[],
): number[] => (stickerBoxClaim(ledger, season) ?? []).filter((id) => !owned.includes(id));

type DoorFacts = {
  /** All of the following has been read. */
  ready: boolean;
  switchOn: boolean;
  ledger: RoomLedger;
  season: StickerSeason;
  packStickerIds: readonly number[];
  owned: readonly number[];
};

/** Whether the box waits in the mailbox, and whether that is known already. */
export function stickerBoxDoors(facts: DoorFacts): { inMail: boolean; settled: boolean } {
  const { ready, switchOn, ledger, season, packStickerIds, owned } = facts;
  const isShut = stickerBoxClaim(ledger, season) === null;
  const inMail = ready && switchOn && isShut && missing(season, packStickerIds, owned).length > 0;
  return { inMail, settled: ready };
}
