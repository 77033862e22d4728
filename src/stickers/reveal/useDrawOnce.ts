import { useEffect, useEffectEvent, useState } from 'react';
import { whenSyncPulled } from '@/coins/spending/whenSyncPulled';

/**
 * Draws when the screen opens, and even if it is left before that. Only a screen that is still there shows it. What is
 * `known` needs no draw.
 */
export function useDrawOnce<Drawn>(
  draw: () => Drawn | undefined,
  onNothing: () => void,
  known?: Drawn,
): [drawn: Drawn | undefined, change: (drawn: Drawn) => void] {
  const [drawn, setDrawn] = useState(known);
  const run = useEffectEvent(() => drawn ?? draw());
  const giveUp = useEffectEvent(onNothing);
  const isKnown = known !== undefined;
  useEffect(() => {
    if (isKnown) return undefined;
    let isHere = true;
    whenSyncPulled(() => {
      const result = run();
      if (!isHere) return;
      if (result === undefined) giveUp();
      else setDrawn(() => result);
    });
    return () => {
      isHere = false;
    };
  }, [isKnown]);
  return [drawn, setDrawn];
}
