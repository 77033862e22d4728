import { useEffect, useEffectEvent, useState } from 'react';
import type { Point } from '../sky/layout/boxes';
import type { AboutMeCamera } from '../sky/useAboutMeCamera';

type Sky = { stars: ReadonlyMap<string, Point>; camera: AboutMeCamera };

/** Flies to the star that is named to the returned function, once it has its place and if that is out of sight. */
export function useNewStarInSight({ stars, camera }: Sky): (id: string) => void {
  const [added, setAdded] = useState<string | null>(null);
  const placed = added !== null && stars.has(added) ? added : null;
  const show = useEffectEvent((id: string) => {
    const at = stars.get(id);
    if (at && !camera.isInView(at)) camera.flyTo(at);
  });
  useEffect(() => {
    if (placed !== null) show(placed);
  }, [placed]);
  return setAdded;
}
