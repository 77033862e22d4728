import { useEffect, useEffectEvent, useRef } from 'react';

/** Calls `onTap` for each new number but 0; the number that the caller begins with is no tap. */
export function useTaps(nonce: number, onTap: () => void): void {
  const seen = useRef(nonce);
  const tap = useEffectEvent(onTap);
  useEffect(() => {
    if (seen.current === nonce) return;
    seen.current = nonce;
    if (nonce !== 0) tap();
  }, [nonce]);
}
