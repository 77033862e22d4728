import { useRef } from 'react';
import { DOUBLE_TAP_WINDOW_MS } from '@/editor/page/protocol';

/** Gives what hears of single taps. */
export function useDoubleTap(onDouble: () => void): () => void {
  const last = useRef(-Infinity);
  return () => {
    const isDouble = Date.now() - last.current <= DOUBLE_TAP_WINDOW_MS;
    last.current = isDouble ? -Infinity : Date.now();
    if (isDouble) onDouble();
  };
}
