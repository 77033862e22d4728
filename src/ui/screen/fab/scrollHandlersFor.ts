import { device } from '@/platform/device';
import type { HideWhileScrolling } from './createHideWhileScrolling';

/** Returns the props that connect a scroll view to the controller. Browsers only support `onScroll`. */
export function scrollHandlersFor(controller: HideWhileScrolling) {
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
