import { REMOTE_SETTINGS } from '@/app/remote/remoteSettings';
import type { RoomLedger } from '@/coins/ledger/ledger';
import { GIFT_ROLL_PREFIX, WRITE_PREFIX } from '@/coins/ledger/rowIds';
import { htmlToPlainText } from '@/data/body/htmlToPlainText';
import { entryIdOf } from '@/data/entries/entryKey';
import { isFiniteNumber } from '@/data/store/json';
import { giftFriend, giftTreasure, type FriendId } from '@/gifts/catalogue/friends';
import {
  byDayAndId,
  giftVisitsForEntry,
  readGiftLedger,
  seenKeyOf,
  type GiftLedger,
  type GiftVisit,
} from './giftLedger';

/** Fewer bring no friend, unless something else lies on the page. */
const GIFT_MIN_TEXT_CHARS = 20;

export type GiftSave = { title?: string; bodyHtml?: string; pageItemCount: number };

function giftTextLength(title = '', bodyHtml = ''): number {
  const text = `${title} ${htmlToPlainText(bodyHtml)}`.replace(/\s+/g, ' ').trim();
  return Array.from(text).length;
}

export const giftSaveHasEnough = ({ title, bodyHtml, pageItemCount }: GiftSave): boolean =>
  pageItemCount > 0 ||
  /<img[\s>]/i.test(bodyHtml ?? '') ||
  giftTextLength(title, bodyHtml) >= GIFT_MIN_TEXT_CHARS;

/** The visit still to come for an entry. After a friend of one pool has been, the next pools wait for another entry. */
export function giftVisitToPlay(ledger: RoomLedger, entryKey: string | null): GiftVisit | null {
  const visits = entryKey ? giftVisitsForEntry(ledger, entryKey) : [];
  const [first] = (['free', 'plus', 'guest'] as const).flatMap((pool) =>
    visits.filter((visit) => visit.pool === pool),
  );
  return first && !first.placed ? first : null;
}

export function isFirstJournalEntryOfDay({ grants }: RoomLedger, day: string, entryKey: string): boolean {
  const isOther = (entry: string) => entryIdOf(entry) !== null && entry !== entryKey;
  const [rolled, written] = [`${GIFT_ROLL_PREFIX}${day}:`, `${WRITE_PREFIX}${day}:`];
  return (
    entryIdOf(entryKey) !== null &&
    !grants.some(
      ({ id, entry = '' }) =>
        (id.startsWith(rolled) && isOther(id.slice(rolled.length))) ||
        (id.startsWith(written) && isOther(entry)),
    )
  );
}

/** How many treasures of its set the user has seen, with this one. */
export function giftFoundInSetAfter(ledger: RoomLedger, visit: GiftVisit): number {
  const members = setOf(visit) ?? [visit.treasure];
  const found = finds(readGiftLedger(ledger), visit).filter(({ treasure }) => members.includes(treasure));
  return new Set(found.map(({ treasure }) => treasure)).size;
}

/** What the friend has brought, with this visit, in its order. What still waits in the mailbox is a surprise. */
const finds = ({ visits }: Pick<GiftLedger, 'visits'>, visit: GiftVisit) =>
  visits.filter(({ friend, placed, id }) => friend === visit.friend && (placed || id === visit.id));

function setOf({ friend, treasure }: GiftVisit): readonly string[] | undefined {
  return giftFriend(friend)?.sets[(giftTreasure(treasure)?.set ?? 0) - 1];
}

/** A visit that brought the last treasure of a set. */
export type GiftSetCompletion = {
  friend: FriendId;
  /** From 1. */
  set: number;
  /** All of the friend's sets are complete now. */
  album: boolean;
  treasure: string;
  visitId: string;
  day: string;
};

export const giftSetCompletion = (ledger: RoomLedger, visit: GiftVisit): GiftSetCompletion | null =>
  completionOf(readGiftLedger(ledger), visit);

/** The friend's latest finished set that the user hasn't seen celebrated. Null while the marks are being read. */
export function setCompleteToReplay(
  giftLedger: GiftLedger,
  friend: FriendId,
  seenKey?: string | null,
): GiftSetCompletion | null {
  if (seenKey === null) return null;
  const unseen = giftLedger.visits.filter(
    (visit) =>
      visit.friend === friend && visit.placed && (seenKey === undefined || seenKeyOf(visit) > seenKey),
  );
  for (const visit of unseen.toReversed()) {
    const completion = completionOf(giftLedger, visit);
    if (completion) return completion;
  }
  return null;
}

export const setCompleteSeenKey = ({ day, visitId }: GiftSetCompletion): string =>
  seenKeyOf({ day, id: visitId });

/** Guests finish no set, and neither does a treasure that was there before. */
function completionOf(gifts: GiftLedger, visit: GiftVisit): GiftSetCompletion | null {
  const { friend, treasure } = visit;
  const sets = giftFriend(friend)?.sets ?? [];
  const set = giftTreasure(treasure)?.set;
  if (visit.pool === 'guest' || !set) return null;
  const first = new Map(
    finds(gifts, visit)
      .toReversed()
      .map((each) => [each.treasure, each]),
  );
  if (first.get(treasure)?.id !== visit.id) return null;
  const isComplete = (members: readonly string[] = []) => members.every((member) => first.has(member));
  const members = sets[set - 1] ?? [];
  if (!isComplete(members)) return null;
  // A parcel may be opened after later visits: what marks the set as celebrated covers them all.
  const keys = members.flatMap((member) => first.get(member) ?? []).toSorted(byDayAndId);
  const { id, day } = keys.at(-1) ?? visit;
  return { friend, set, album: sets.every(isComplete), treasure, visitId: id, day };
}

export const DEFAULT_GIFT_VISIT_CHANCE = REMOTE_SETTINGS.getGiftVisitChance.fallback;

/** A value that makes no sense counts as none. */
export const resolveGiftChance = (configured: unknown, fallback: number): number =>
  isFiniteNumber(configured) && configured > 0 ? Math.min(1, configured) : fallback;
