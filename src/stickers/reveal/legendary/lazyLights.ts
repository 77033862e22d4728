import { lazyScene } from '@/platform/canvas';

/** Where they can't be drawn, the card shines without them. */
export const LegendaryRays = lazyScene(async () => (await import('./LegendaryRays.scene')).LegendaryRays);
export const RimLight = lazyScene(async () => (await import('./RimLight.scene')).RimLight);
