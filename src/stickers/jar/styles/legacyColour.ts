import { CLASSIC_STICKER_JAR_STYLE_ID, colourStickerJarStyleId, STICKER_JAR_HEX6 } from './styleIds';

/** Older versions stored a colour where a jar style stands now. */
export function stickerJarStyleIdForLegacyColour(colour: string | null | undefined): string {
  const hex = (colour ?? '').replace(/^#/, '').toLowerCase();
  return STICKER_JAR_HEX6.test(hex) ? colourStickerJarStyleId(hex) : CLASSIC_STICKER_JAR_STYLE_ID;
}
