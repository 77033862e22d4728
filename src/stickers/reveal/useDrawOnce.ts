import { useEffect, useEffectEvent, useState } from 'react';
import { whenSyncPulled } from '@/coins/spending/whenSyncPulled';

/**
 * Draws stickers once when a screen opens, after sync has downloaded the latest state. The draw takes place even if the user leaves
 * before that, but then it isn't shown. If there is already a `knownResult`, nothing is drawn.
 */
export function useDrawOnce<Drawn>(
  draw: () => Drawn | undefined,
  onNothingDrawn: () => void,
  knownResult?: Drawn,
): [drawn: Drawn | undefined, change: (drawn: Drawn) => void] {
  const [drawn, setDrawn] = useState(knownResult);
  const run = useEffectEvent(() => drawn ?? draw());
  const reportNothing = useEffectEvent(onNothingDrawn);
  const isKnown = knownResult !== undefined;
  useEffect(() => {
    if (isKnown) return undefined;
    let isMounted = true;
    whenSyncPulled(() => {
      const result = run();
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
