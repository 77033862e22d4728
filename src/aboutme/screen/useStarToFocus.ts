import { useEffect, useEffectEvent } from 'react';
import type { AboutMeCamera } from '../sky/useAboutMeCamera';

type Point = Parameters<AboutMeCamera['flyTo']>[0];

/** Leads once to the star that the way here has named, as soon as the sky has its size. */
export function useStarToFocus(
  starId: string | undefined,
  sky: {
    isReady: boolean;
    stars: ReadonlyMap<string, Point>;
    camera: AboutMeCamera;
    /** Two stars are being linked: both should stay in sight. */
    isLinking: boolean;
    pick: (id: string) => void;
    forget: () => void;
  },
) {
  const focus = useEffectEvent((id: string) => {
    const at = sky.stars.get(id);
    sky.forget();
    if (!at) return;
    if (!sky.isLinking || !sky.camera.isInView(at)) sky.camera.flyTo(at);
    sky.pick(id);
  });
  const { isReady } = sky;
  useEffect(() => {
    if (starId && isReady) focus(starId);
  }, [starId, isReady]);
}
