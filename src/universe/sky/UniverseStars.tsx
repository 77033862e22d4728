import { useEffect, useEffectEvent } from 'react';
import { lazyScene } from '@/platform/canvas';
import type { UniverseStarsProps } from './UniverseStarsProps';

export const UniverseStars = lazyScene<UniverseStarsProps>(
  async () => (await import('./UniverseStars.scene')).UniverseStars,
  { Waiting: () => null, Failed: NoStars },
);

/** Takes the place of the stars if they can't be drawn. Their names, which another component renders, remain. */
function NoStars({ onDrawn }: UniverseStarsProps) {
  const reportDrawn = useEffectEvent(onDrawn);
  useEffect(() => reportDrawn(), []);
  return null;
}
