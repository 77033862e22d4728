import { isRTL } from '../locale/direction';

/**
 * Lets the mouse wheel scroll a row sideways, such as the tools of an entry, where nothing scrolls up and down. Browsers
 * only do this while Shift is pressed.
 */
export function scrollRowsByWheel(): void {
  window.addEventListener('wheel', ({ target, deltaX, deltaY, ctrlKey, shiftKey }) => {
    if (deltaX !== 0 || ctrlKey || shiftKey) return;
    let row: Element | undefined;
    for (let element = target; element instanceof Element; element = element.parentElement) {
      const { overflowX, overflowY, scrollSnapType } = getComputedStyle(element);
      if (isScrollable(overflowY) && element.scrollHeight > element.clientHeight) return;
      // Pages that snap into place are turned by swiping.
      if (isScrollable(overflowX) && element.scrollWidth > element.clientWidth && scrollSnapType === 'none')
        row ??= element;
    }
    row?.scrollBy({ left: isRTL() ? -deltaY : deltaY });
  });
}

const isScrollable = (overflow: string) => overflow === 'auto' || overflow === 'scroll';
