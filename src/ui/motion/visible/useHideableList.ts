import type { LegendListProps, LegendListRef } from '@legendapp/list/react-native';
import type { RefObject } from 'react';
import { device } from '@/platform/device';

/**
 * Returns the props that a long list needs if its screen can be hidden. In browsers, everything in a hidden list has a
 * size of 0.
 */
export function useHideableList(
  list: RefObject<LegendListRef | null>,
): Pick<LegendListProps, 'onItemSizeChanged' | 'onLayout'> {
  return {
    // If its rows had no height, the list would render more and more of them, until React stops the page.
    onItemSizeChanged({ itemKey, size, previous }) {
      if (size === 0) list.current?.setItemSize(itemKey, { height: previous, width: 0 });
    },
    // The list ignores scroll events while it is hidden. If it missed one, it could be blank when it is visible again.
    onLayout() {
      if (device.platform !== 'web' || !list.current) return;
      const element = list.current.getScrollableNode() as HTMLElement;
      const { scroll } = list.current.getState();
      // Firefox forgets where a hidden list was if the window gets a sidebar meanwhile.
      if (element.scrollTop === 0) element.scrollTop = scroll;
      if (element.scrollTop !== scroll) element.dispatchEvent(new Event('scroll'));
    },
  };
}
