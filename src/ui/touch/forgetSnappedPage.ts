/**
 * Makes Safari find out again which page of a strip it has snapped to. Safari only remembers how many pages are before
 * it. Once that number has changed, it would jump to another page, which changes the number again, and so on.
 */
export function forgetSnappedPage(strip: HTMLElement) {
  if (!navigator.vendor.startsWith('Apple')) return;
  const { scrollSnapType } = strip.style;
  strip.style.scrollSnapType = 'none';
  // Safari only forgets the page when it lays out the strip, which this makes it do.
  strip.getBoundingClientRect();
  strip.style.scrollSnapType = scrollSnapType;
}
