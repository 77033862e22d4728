/** The shop's own screens. Every opening of a reveal draws, so no address leads there. */
export type ShopRoutes = {
  /** Without parameters it opens where stickers are drawn. */
  NolloShop:
    | {
        /** The tab's own shop has nothing to go back to. */
        hideXIcon?: boolean;
        openCollection?: true;
        collectionPackId?: number;
      }
    | undefined;
  /** Draws one sticker: of a pack that the user has chosen, or of all. */
  StickerResult: { targetedPack: { packId: number; stickerIds: readonly number[] } } | undefined;
  /** Draws the day's next batch. */
  BatchStickerResult: undefined;
};
