import { useState } from 'react';

/** Calls `onOpen` each time a sheet opens, before it renders, so that the sheet never shows its previous content. */
export function useOnOpen(visible: boolean, onOpen: () => void): void {
  const [wasVisible, setWasVisible] = useState(false);
  if (visible === wasVisible) return;
  setWasVisible(visible);
  if (visible) onOpen();
}
