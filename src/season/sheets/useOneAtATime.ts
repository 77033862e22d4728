import { useState } from 'react';

/** Shows the sheets and windows of a screen one at a time: the next one opens once the last one has closed. */
export function useOneAtATime<Shown extends string | object>(first: Shown | null = null) {
  const [requested, open] = useState(first);
  const [opened, setOpened] = useState(first);
  if (opened === null && requested !== null) setOpened(requested);
  const close = () => open(null);
  return {
    /** What is shown, until it has left the screen. */
    opened,
    /** Props for the sheet or window that shows it. */
    sheet: {
      visible: opened !== null && opened === requested,
      onClose: close,
      onHidden: () => setOpened(null),
    },
    open,
    close,
  };
}
