import { useEffect, useEffectEvent, useState } from 'react';
import { whenSyncPulled } from '@/coins/spending/whenSyncPulled';

/**
 * Draws stickers once when a screen opens, after sync has downloaded the latest state. If the user leaves before that,
 * the stickers are still drawn, but not shown. If there is already a `knownResult`, nothing is drawn.
 */
export function useDrawOnce<Drawn>(
  draw: () => Drawn | undefined,
  onNothingDrawn: () => void,
  knownResult?: Drawn,
): [drawn: Drawn | undefined, change: (drawn: Drawn) => void] {
  const [drawn, setDrawn] = useState(knownResult);
  const getOrDraw = useEffectEvent(() => drawn ?? draw());
  const reportNothing = useEffectEvent(onNothingDrawn);
  const isKnown = knownResult !== undefined;
  useEffect(() => {
    if (isKnown) return undefined;
    let isMounted = true;
    whenSyncPulled(() => {
      const result = getOrDraw();
      if (!isMounted) return;
      if (result === undefined) reportNothing();
      else setDrawn(() => result);
    });
    return () => {
      isMounted = false;
    };
  }, [isKnown]);
  return [drawn, setDrawn];
}
