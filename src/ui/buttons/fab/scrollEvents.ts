import { device } from '@/platform/device';
import type { HideWhileScrolling } from './createHideWhileScrolling';

/** A scroll view's events for the controller. Browsers tell only that something has scrolled. */
export function scrollEvents(controller: HideWhileScrolling) {
  const { onScrollBeginDrag, onMomentumScrollBegin, onScrollEndDrag, onMomentumScrollEnd } = controller;
  if (device.platform !== 'web')
    return { onScrollBeginDrag, onMomentumScrollBegin, onScrollEndDrag, onMomentumScrollEnd };
  return {
    onScroll() {
      onScrollBeginDrag();
      onScrollEndDrag();
    },
  };
}
