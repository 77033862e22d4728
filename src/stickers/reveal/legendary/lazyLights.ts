import { lazyScene } from '@/platform/canvas';

/** The rays and the rim light around a legendary card. Devices that can't draw them show the card without them. */
export const LegendaryRays = lazyScene(async () => (await import('./LegendaryRays.scene')).LegendaryRays);
export const RimLight = lazyScene(async () => (await import('./RimLight.scene')).RimLight);
