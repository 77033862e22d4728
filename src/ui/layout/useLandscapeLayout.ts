import { useWindowDimensions } from 'react-native';
import { keyboard } from '@/platform/keyboard';

const MAX_LANDSCAPE_HEIGHT = 500;
/** Windows up to this width are too narrow for things side by side, as in browsers that are zoomed in a lot. */
const MAX_NARROW_WIDTH = 480;

/** Whether the window is short, as on a phone in landscape. Layouts then place things side by side. */
export function useLandscapeLayout(): boolean {
  const window = useWindowDimensions();
  return (
    window.width > MAX_NARROW_WIDTH &&
    keyboard.heightWithoutKeyboard(window) < Math.min(MAX_LANDSCAPE_HEIGHT, window.width)
  );
}
