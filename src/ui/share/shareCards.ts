/** In points; every share card has this size. */
export const STREAK_CARD_WIDTH = 360;
export const STREAK_CARD_HEIGHT = 450;
export const STREAK_EXPORT_SCALE = 3;
export const STREAK_CARD_RADIUS = 22;

/** What a card shows, and the name of its picture. */
export const SHARE_CARD_FILES = {
  streak: 'Nollo-streak.png',
  page: 'Nollo-page.png',
  gift_set: 'Nollo-treasures.png',
  gift_album: 'Nollo-treasures.png',
} as const;

export type ShareCardKind = keyof typeof SHARE_CARD_FILES;
