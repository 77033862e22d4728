import { CLASSIC_STICKER_JAR_STYLE_ID, colourStickerJarStyleId, STICKER_JAR_HEX6 } from './jarStyleIds';

/** Returns the style for a color, which older versions of the app stored instead of a style. */
export function stickerJarStyleIdForLegacyColour(colour: string | null | undefined): string {
  const hex = (colour ?? '').replace(/^#/, '').toLowerCase();
  return STICKER_JAR_HEX6.test(hex) ? colourStickerJarStyleId(hex) : CLASSIC_STICKER_JAR_STYLE_ID;
}
