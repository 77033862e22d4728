import { useState } from 'react';

/**
 * Calls `onOpen` each time a sheet opens, before it renders, so that the sheet never shows its previous content.
 * `opened` is false while the sheet is closed. If it is a text, `onOpen` is also called whenever that changes.
 */
export function useOnOpen(opened: boolean | string, onOpen: () => void): void {
  const [lastOpened, setLastOpened] = useState<boolean | string>(false);
  if (opened === lastOpened) return;
  setLastOpened(opened);
  if (opened !== false) onOpen();
}
