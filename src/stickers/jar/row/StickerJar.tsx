// TODO: the month's jar, into which the sticker of every entry falls.
/** The month's jar above the entries. */
export const StickerJar = () => null;
