import { useEffect, useEffectEvent, useState } from 'react';
import { updateUnlockedStickersBatch } from '@/stickers/owned/grants';
import { whenSyncPulled } from '@/sync/pull/whenSyncPulled';

/** Draws when the screen opens, also when it is left before that, and makes the stickers the user's. */
export function useDrawOnce(draw: () => readonly number[]): readonly number[] | null {
  const [drawn, setDrawn] = useState<readonly number[] | null>(null);
  const run = useEffectEvent(() => {
    const ids = draw();
    void updateUnlockedStickersBatch(ids);
    setDrawn(ids);
  });
  useEffect(() => whenSyncPulled(() => run()), []);
  return drawn;
}
