import { lazyScene } from '@/platform/canvas';

export type { SkyLink, SkyStar } from './StarsCanvas.scene';

export const StarsCanvas = lazyScene(async () => (await import('./StarsCanvas.scene')).StarsCanvas);
