import { useEffect, useRef } from 'react';

const TWO_TAPS_MS = 300;

/** Many tap a button twice: the second tap must not close what the first one has opened. */
export function useBackdropPress(visible: boolean, close: (() => void) | undefined): () => void {
  const shownAt = useRef(0);
  useEffect(() => {
    if (visible) shownAt.current = performance.now();
  }, [visible]);
  return () => {
    if (visible && performance.now() - shownAt.current > TWO_TAPS_MS) close?.();
  };
}
