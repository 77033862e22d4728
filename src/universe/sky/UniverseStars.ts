import { lazyScene } from '@/platform/canvas';

export const UniverseStars = lazyScene(async () => (await import('./UniverseStars.scene')).UniverseStars);
