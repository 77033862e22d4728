import type { SharedValue } from 'react-native-reanimated';

/** The scrolled page, for the items on it. */
export type PageScroller = {
  /** Then a swipe over an item scrolls. */
  canScroll: SharedValue<boolean>;
  /** A finger holds the item here, from the top of the page; null once it has let go. */
  carried: (id: string, y: number | null) => void;
};
