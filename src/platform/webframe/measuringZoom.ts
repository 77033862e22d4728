/**
 * Returns the factor that converts an element's measured position to the page's pixels. In a zoomed element, Safari and
 * older versions of Chrome measure in its own pixels.
 */
export function measuringZoom(element: Element | null): number {
  if (!element) return 1;
  const zoom = Number(element.ownerDocument.defaultView?.getComputedStyle(element).zoom) || 1;
  const isInOwnPixels =
    zoom !== 1 && Math.abs(element.getBoundingClientRect().width - element.clientWidth) < 1;
  return (isInOwnPixels ? zoom : 1) * measuringZoom(element.parentElement);
}
