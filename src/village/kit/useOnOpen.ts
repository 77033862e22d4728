import { useState } from 'react';

/** Calls `onOpen` each time a sheet opens, before it renders, so that it doesn't show what it showed the last time. */
export function useOnOpen(visible: boolean, onOpen: () => void): void {
  const [wasVisible, setWasVisible] = useState(false);
  if (visible === wasVisible) return;
  setWasVisible(visible);
  if (visible) onOpen();
}
