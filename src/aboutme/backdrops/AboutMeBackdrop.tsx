import { lazyScene } from '@/platform/canvas';
import { useAboutMeTheme } from '../look/themes';
import type { BackdropProps } from './night/NightBackdrop.scene';

/** Each loads only when it is looked at. Until it can be drawn, the sky's plain colour stands there. */
const SCENES = {
  night: lazyScene(async () => (await import('./night/NightBackdrop.scene')).NightBackdrop),
  sea: lazyScene(async () => (await import('./sea/SeaBackdrop.scene')).SeaBackdrop),
  pink: lazyScene(async () => (await import('./pink/PinkBackdrop.scene')).PinkBackdrop),
  winter: lazyScene(async () => (await import('./winter/WinterBackdrop.scene')).WinterBackdrop),
};

/** What moves behind the stars. */
export function AboutMeBackdrop(props: BackdropProps) {
  const { id } = useAboutMeTheme();
  const Scene = SCENES[id];
  return <Scene {...props} />;
}
