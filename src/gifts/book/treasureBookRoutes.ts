import type { FriendId } from '@/gifts/catalogue/friends';

/** The pages of the treasure book, and what they are given. */
export type TreasureBookRoutes = {
  TreasureBookOverview: undefined;
  TreasureAlbum: { friend: FriendId };
};
