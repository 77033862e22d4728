import { GIVERS } from './givers.generated';

/** The animals that visit the diary, by the ids that ledgers and pages keep. */
export type FriendId = keyof typeof GIVERS;

export type GiftFriend = {
  id: FriendId;
  /** Stands in the ids of the friend's visits. */
  tier: (typeof GIVERS)[FriendId]['tier'];
  /** The month of a guest: '2026-11'. */
  month?: string;
  /** Treasures by set, in their order. */
  sets: readonly (readonly string[])[];
};

export type GiftTreasure = {
  /** The friend and the slug: 'rocco:odd-sock'. */
  id: string;
  friend: FriendId;
  slug: string;
  /** From 1, like `slot`, its place in the set. */
  set: number;
  slot: number;
  /** The last of a set: what the friend would rather have kept. */
  star: boolean;
};

export const isFriendId = (id: unknown): id is FriendId =>
  typeof id === 'string' && Object.hasOwn(GIVERS, id);

const friendIds = Object.keys(GIVERS).filter(isFriendId);

const treasures = friendIds.flatMap((friend) => {
  const { setSize, treasures: finds } = GIVERS[friend];
  return Object.keys(finds).map((slug, i): GiftTreasure => {
    const slot = (i % setSize) + 1;
    return {
      id: `${friend}:${slug}`,
      friend,
      slug,
      set: Math.floor(i / setSize) + 1,
      slot,
      star: slot === setSize,
    };
  });
});

const treasuresById = new Map(treasures.map((treasure) => [treasure.id, treasure]));
const ranks = new Map(treasures.map(({ id }, rank) => [id, rank]));
const friends = new Map(friendIds.map((id) => [id, friendOf(id)]));

function friendOf(id: FriendId): GiftFriend {
  const giver = GIVERS[id];
  const own = treasures.filter(({ friend }) => friend === id);
  const sets = Array.from(Map.groupBy(own, ({ set }) => set).values());
  return {
    id,
    tier: giver.tier,
    ...('month' in giver && { month: giver.month }),
    sets: sets.map((set) => set.map((treasure) => treasure.id)),
  };
}

const ofTier = (tier: GiftFriend['tier']) => friendIds.filter((id) => GIVERS[id].tier === tier);

// In the order in which they are shown.
export const FREE_FRIENDS: readonly FriendId[] = ofTier('free');
export const EXTRA_FRIENDS: readonly FriendId[] = ofTier('plus');
export const GUEST_FRIENDS = ofTier('guest').map((id) => ({ id, month: friends.get(id)?.month }));
export const ALL_FRIENDS: readonly FriendId[] = friendIds;

export const giftFriend = (id: string): GiftFriend | undefined =>
  isFriendId(id) ? friends.get(id) : undefined;

export const giftTreasure = (id: string): GiftTreasure | undefined => treasuresById.get(id);

/** Its place among all treasures, from 0; unknown ones come last. */
export const giftTreasureRank = (id: string): number => ranks.get(id) ?? Number.MAX_SAFE_INTEGER;

/** The guest that comes only in the month of this day. */
export const giftGuestFor = (day: string): FriendId | null =>
  GUEST_FRIENDS.find(({ month }) => month === day.slice(0, 7))?.id ?? null;
