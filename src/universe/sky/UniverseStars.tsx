import { useEffect, useEffectEvent } from 'react';
import { lazyScene } from '@/platform/canvas';
import type { UniverseStarsProps } from './UniverseStarsProps';

export const UniverseStars = lazyScene<UniverseStarsProps>(
  async () => (await import('./UniverseStars.scene')).UniverseStars,
  { Waiting: () => null, Failed: OnlyNames },
);

function OnlyNames({ onDrawn }: UniverseStarsProps) {
  const reportDrawn = useEffectEvent(onDrawn);
  useEffect(() => reportDrawn(), []);
  return null;
}
