import { device } from '@/platform/device';

/** The address of a file that may have been rewritten under its name: another key makes views load it anew. */
export function cacheBustedSource(
  uri: string,
  item: { filename: string; cacheKey: string },
): { uri: string } {
  if (item.cacheKey === item.filename) return { uri };
  // Browsers take what follows "#" for the same picture.
  return { uri: `${uri}${device.platform === 'web' ? '?' : '#'}${item.cacheKey}` };
}
