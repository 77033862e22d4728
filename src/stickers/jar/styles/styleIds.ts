export const CLASSIC_STICKER_JAR_STYLE_ID = 'classic';
export const COLOUR_STICKER_JAR_STYLE_PREFIX = 'colour-';
export const STICKER_JAR_HEX6 = /^[0-9a-f]{6}$/;

export const colourStickerJarStyleId = (hex: string): string =>
  COLOUR_STICKER_JAR_STYLE_PREFIX + hex.replace(/^#/, '').toLowerCase();
