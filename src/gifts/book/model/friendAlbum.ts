import { giftFriend, giftTreasure, type FriendId } from '@/gifts/catalogue/friends';
import { seenKeyOf, type GiftLedger, type GiftVisit } from '@/gifts/ledger/giftLedger';
import { friendFinds, isNewFind, type FriendFinds, type SeenMark } from './friendFinds';

export type AlbumSlot = {
  treasure: string;
  /** From 1, through all sets. */
  no: number;
  star: boolean;
  found: boolean;
  isNew: boolean;
  /** That brought it first. */
  visit: GiftVisit | null;
};

export type AlbumSet = {
  /** From 1. */
  set: number;
  /** A locked one comes later: nothing of it is there, and the one before it isn't done. */
  state: 'done' | 'open' | 'locked';
  found: number;
  size: number;
  /** A single treasure is missing. */
  near: boolean;
  slots: readonly AlbumSlot[];
};

export type FriendAlbum = {
  friend: FriendId;
  found: number;
  total: number;
  setsDone: readonly number[];
  sets: readonly AlbumSet[];
  /** The newest find that the user hasn't seen yet. */
  peelOn: string | null;
  /** The set that this find has finished. */
  stampPress: number | null;
  /** The mark of a user who has seen all this. */
  seenKey: string | null;
};

export function friendAlbum(
  ledger: Pick<GiftLedger, 'visits'>,
  friend: FriendId,
  mark: SeenMark,
): FriendAlbum {
  const finds = friendFinds(ledger, friend);
  const sets = albumSets(giftFriend(friend)?.sets ?? [], finds, mark);
  const last = finds.visits.at(-1);
  const newest = [...finds.first.values()].findLast((visit) => isNewFind(visit, mark));
  const finished = newest && sets.find(({ set }) => set === giftTreasure(newest.treasure)?.set);
  const isLastOfSet =
    finished?.state === 'done' && finished.slots.every(({ visit }) => isUpTo(newest, visit));
  return {
    friend,
    found: finds.first.size,
    total: sets.reduce((sum, { size }) => sum + size, 0),
    setsDone: sets.filter(({ state }) => state === 'done').map(({ set }) => set),
    sets,
    peelOn: newest?.treasure ?? null,
    stampPress: isLastOfSet ? finished.set : null,
    seenKey: last ? seenKeyOf(last) : null,
  };
}

const isUpTo = (last: GiftVisit | undefined, visit: GiftVisit | null) =>
  last !== undefined && visit !== null && seenKeyOf(visit) <= seenKeyOf(last);

function albumSets(sets: readonly (readonly string[])[], finds: FriendFinds, mark: SeenMark): AlbumSet[] {
  const slots = albumSlots(sets.flat(), finds, mark);
  let isReached = true;
  return sets.map((treasures, at) => {
    const own = slots.filter(({ treasure }) => treasures.includes(treasure));
    const found = own.filter((slot) => slot.found).length;
    const isDone = found === own.length;
    const state = isDone ? 'done' : isReached || found > 0 ? 'open' : 'locked';
    isReached = isDone;
    return {
      set: at + 1,
      state,
      found,
      size: own.length,
      near: state === 'open' && found === own.length - 1,
      slots: own,
    };
  });
}

/** All in a row, numbered from 1. */
export const albumSlots = (
  treasures: readonly string[],
  { first }: Pick<FriendFinds, 'first'>,
  mark: SeenMark,
): AlbumSlot[] =>
  treasures.map((treasure, at) => {
    const visit = first.get(treasure) ?? null;
    return {
      treasure,
      no: at + 1,
      star: giftTreasure(treasure)?.star ?? false,
      found: visit !== null,
      isNew: visit !== null && isNewFind(visit, mark),
      visit,
    };
  });
