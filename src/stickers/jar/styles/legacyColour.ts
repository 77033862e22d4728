/** Older versions stored a colour where a jar style stands now. */
export function stickerJarStyleIdForLegacyColour(colour: string | null | undefined): string {
  const hex = (colour ?? '').replace(/^#/, '').toLowerCase();
  return /^[0-9a-f]{6}$/.test(hex) ? `colour-${hex}` : 'classic';
}
