import { device } from '@/platform/device';

/** Returns the address of a file that may have been overwritten. Another cache key makes views reload it. */
export function cacheBustedSource(
  uri: string,
  item: { filename: string; cacheKey: string },
): { uri: string } {
  if (item.cacheKey === item.filename) return { uri };
  // For browsers, "#" isn't enough: they would show the cached picture.
  return { uri: `${uri}${device.platform === 'web' ? '?' : '#'}${item.cacheKey}` };
}
