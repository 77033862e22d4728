/** How others select a drawn item. */
export type PageItemHandle = {
  /** As a tap on it does. */
  select: () => void;
  /** With `forAnother`, because another item was selected. */
  turnOffTappedState: (forAnother?: boolean) => void;
  /** The page was scrolled under the finger that holds it. */
  pageScrolled: (distance: number) => void;
};

/** By the items' keys. */
export type PageItemHandles = Record<string, PageItemHandle | undefined>;
