export const MAX_RECENT_STICKERS = 25;

/** Returns a list of recently used stickers, with `id` at its front. */
export const addToRecentStickers = (ids: readonly number[], id: number): number[] =>
  [id, ...ids.filter((other) => other !== id)].slice(0, MAX_RECENT_STICKERS);
