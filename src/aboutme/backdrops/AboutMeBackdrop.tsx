import { lazyScene } from '@/platform/canvas';

/** What moves behind the stars. Until it can be drawn, the sky's plain colour stands there. */
export const AboutMeBackdrop = lazyScene(
  async () => (await import('./night/NightBackdrop.scene')).NightBackdrop,
);
