export const CLASSIC_STICKER_JAR_STYLE_ID = 'classic';
export const COLOUR_STICKER_JAR_STYLE_PREFIX = 'colour-';
/** Matches a color code such as “a1b2c3”, in lower case and without the “#”. */
export const STICKER_JAR_HEX6 = /^[0-9a-f]{6}$/;

export const colourStickerJarStyleId = (hex: string): string =>
  COLOUR_STICKER_JAR_STYLE_PREFIX + hex.replace(/^#/, '').toLowerCase();
