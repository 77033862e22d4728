import { seededRandom } from '@/app/runtime/random';
import type { LedgerGrant, RoomLedger } from '@/coins/ledger/ledger';
import { GIFT_ROLL_PREFIX } from '@/coins/ledger/rowIds';
import { ALL_FRIENDS, giftFriend, giftGuestFor, type GiftFriend } from '@/gifts/catalogue/friends';
import { readGiftLedger } from './giftLedger';
import { isFirstJournalEntryOfDay } from './giftRules';
import { giftRollGrant, giftRollGrantId, giftVisitGrant } from './giftRows';

type Roll = { day: string; entryKey: string; chance: number };

const DAY_AND_COLON = '2026-11-02:'.length;

/**
 * Lets the dice fall for the first entry of a day: its rows for the ledger, or none for an entry that gets no roll. The
 * same entry brings the same friend wherever it is rolled.
 */
export function rollGift(ledger: RoomLedger, { day, entryKey, chance }: Roll): LedgerGrant[] {
  const wasRolled = ledger.grants.some(
    ({ id }) =>
      id.startsWith(GIFT_ROLL_PREFIX) && id.slice(GIFT_ROLL_PREFIX.length + DAY_AND_COLON) === entryKey,
  );
  if (wasRolled || !isFirstJournalEntryOfDay(ledger, day, entryKey)) return [];
  const random = seededRandom(giftRollGrantId(day, entryKey));
  const visitor = random() < chance ? pickVisitor(ledger, day, random) : null;
  if (!visitor) return [giftRollGrant(day, entryKey, 'none')];
  const { id: friend, tier: pool, treasure } = visitor;
  return [giftRollGrant(day, entryKey, 'visit'), giftVisitGrant({ day, pool, entryKey, friend, treasure })];
}

/** `left` is how many treasures the friend still has. */
type Visitor = GiftFriend & { treasure: string; left: number };

/** Picks a friend with something new, and not the last one again while others still have something. */
function pickVisitor(ledger: RoomLedger, day: string, random: () => number): Visitor | null {
  const { visits } = readGiftLedger(ledger);
  const brought = new Set(visits.map(({ treasure }) => treasure));
  // A clock that was wrong may have left visits in days to come.
  const last = visits.findLast((visit) => visit.day <= day)?.friend;
  const pick = <Item>(items: readonly Item[]): Item | undefined => items[Math.floor(random() * items.length)];

  const willing = ALL_FRIENDS.flatMap((id): Visitor[] => {
    const friend = giftFriend(id);
    const treasure = friend && pick(nextTreasures(friend, brought));
    const left = friend?.sets.flat().filter((one) => !brought.has(one)).length ?? 0;
    return treasure ? [{ ...friend, treasure, left }] : [];
  });
  const rested = willing.filter(({ id }) => id !== last);
  const visitors = rested.length > 0 ? rested : willing;
  const guest = visitors.find(({ id }) => id === giftGuestFor(day));
  const others = visitors.filter(({ tier }) => tier !== 'guest');
  // A guest has only one month: it comes as often as all others together.
  if (guest && (others.length === 0 || random() < 0.5)) return guest;
  // Friends with more treasures left come more often, or one would be the last to have anything.
  const turns = (all: readonly Visitor[]) =>
    all.flatMap((one) => Array.from({ length: one.left }, () => one));
  const allTurns = turns(willing.filter(({ tier }) => tier !== 'guest')).length;
  return others.find(({ left }) => 2 * left > allTurns) ?? pick(turns(others)) ?? null;
}

/** What is missing of the first unfinished set. The star, its last one, comes when all others are there. */
function nextTreasures({ sets }: GiftFriend, brought: ReadonlySet<string>): readonly string[] {
  const set = sets.find((treasures) => treasures.some((id) => !brought.has(id))) ?? [];
  const missing = set.filter((id) => !brought.has(id));
  const others = missing.filter((id) => id !== set.at(-1));
  return others.length > 0 ? others : missing;
}
