/** The catalog's present record of a placed sticker; its stored copy once the catalog has dropped it. */
export function resolvePlacedSticker<Sticker extends { id?: number | null }>(
  sticker: Sticker | null | undefined,
  findStickerFromId: (id: number) => Sticker | null | undefined,
): Sticker | null | undefined {
  const id = sticker?.id;
  return id == null ? sticker : (findStickerFromId(id) ?? sticker);
}
