import { lazyScene } from '@/platform/canvas';

/** Until they are there, and where they can't be drawn, the painted border shows alone. */
export const LazyMaterialEffects = lazyScene(
  async () => (await import('./MaterialEffects.scene')).MaterialEffects,
);
export const LazyRainbowSilhouette = lazyScene(
  async () => (await import('./RainbowSilhouette.scene')).RainbowSilhouette,
);
