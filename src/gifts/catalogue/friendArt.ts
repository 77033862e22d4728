import type { FriendId } from './friends';
import { GIFT_FRIENDS_DATA } from './friendsData.generated';
import { treasureCell, type GiftCell } from './treasureCell';
import type { FriendRig, GiftFriendsData, Rect, SceneData } from './types';

const { friends, scenes, stamps, fx, motion } = GIFT_FRIENDS_DATA;

/** Height of a treasure that isn't in the catalogue yet. */
const TREASURE_HEIGHT = 12;
/** Friends hold a treasure by so many pixels. */
const GRIP = 3;

const cellOn = (sheet: string, rect: Rect | undefined): GiftCell | null =>
  rect ? { sheet, rect, anchor: [0, 0] } : null;

/** A picture of the friend, its anchor where the friend stands. Some lie higher on a taller treasure. */
export function friendFrame(
  friend: FriendId,
  name: string,
  { treasureHeight = TREASURE_HEIGHT }: { treasureHeight?: number } = {},
): GiftCell | null {
  const { frames, rig } = friends[friend];
  const frame = frames[name];
  if (!frame) return null;
  const [x, y] = frame.a;
  const top = (rig.frameInfo[name]?.ground ?? rig.ground) - treasureHeight + 1;
  return {
    sheet: `${friend}-frames`,
    rect: frame.r,
    anchor: [x, typeof y === 'number' ? y : top + offsetFromTop(y)],
  };
}

/** 'objTop - 3' lies three pixels above the treasure's top. */
function offsetFromTop(text: string): number {
  const [, sign, pixels] = text.trim().match(/^objTop\s*([+-])\s*(\d+)$/) ?? [];
  return sign ? Number(`${sign}${pixels}`) : 0;
}

type PlacedCell = { cell: GiftCell; at: readonly [x: number, y: number] };

/** How the sitting friend holds one of its treasures, in pixels from the corner of its frame. */
export function cardPose(
  friend: FriendId,
  treasure: string,
): { treasure: PlacedCell; paw: PlacedCell | null } | null {
  const cell = treasureCell(treasure);
  if (cell?.sheet !== `${friend}-treasures`) return null;
  const [, , width, height] = cell.rect;
  const { treasureSlot: slot, paw } = friendRig(friend).cardPose;
  const x = slot.x + Math.floor((slot.w - width) / 2);
  const hand = friendPart(friend, 'cardPose.paw.sprite');
  return {
    treasure: { cell, at: [x, slot.y + slot.h - height] },
    paw: hand && { cell: hand, at: [x + width - GRIP, paw.y] },
  };
}

export const friendFrameNames = (friend: FriendId): string[] => Object.keys(friends[friend].frames);

export const friendPart = (friend: FriendId, path: string): GiftCell | null =>
  cellOn(`${friend}-frames`, friends[friend].parts[path]);

export const friendPartNames = (friend: FriendId): string[] => Object.keys(friends[friend].parts);

/** What shows of the sitting friend, from the corner of its frame. */
export const friendIdleBox = (friend: FriendId): Rect => friends[friend].idleBox;

/** What lies behind the friend: on its cover, and on its stamps. */
export const friendTint = (friend: FriendId): { tint: string; deep: string } => friends[friend];

export const friendRig = (friend: FriendId): FriendRig => friends[friend].rig;

/** The places of a friend's sets, in their order; guests have none. */
export const friendScenes = (friend: FriendId): (Omit<SceneData, 'r'> & { cell: GiftCell })[] =>
  (scenes[friend] ?? []).map(({ r, ...scene }) => ({
    ...scene,
    cell: { sheet: `${friend}-scenes`, rect: r, anchor: [0, 0] },
  }));

/** What the book marks a finished set with. */
export const giftStamps = {
  size: stamps.size,
  empty: cellOn('stamps', stamps.empty),
  head: (friend: FriendId): GiftCell | null => cellOn('stamps', stamps.friends[friend].head),
  /** Guests have none. */
  ofSet: (friend: FriendId, set: number): GiftCell | null =>
    cellOn('stamps', stamps.friends[friend].sets[`set${set}`]),
};

/** What rises or lies beside a friend: 'fx-heart', 'fx-sparkle', 'fx-zzz', 'fx-paw' and 'fx-shadow'. */
export const giftFx = (name: string): GiftCell | null => cellOn('fx', fx[name]);

export const giftMotion = (): GiftFriendsData['motion'] => motion;
