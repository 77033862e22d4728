import { useWindowDimensions } from 'react-native';
import { keyboard } from '@/platform/keyboard';
import { useLandscapeLayout } from './useLandscapeLayout';

const MIN_PHONE_HEIGHT = 400;

/** Whether the browser is zoomed in so far that the window is lower than any phone. Screens then have to scroll. */
export function useZoomedIn(): boolean {
  const isLandscape = useLandscapeLayout();
  const window = useWindowDimensions();
  return !isLandscape && keyboard.heightWithoutKeyboard(window) < MIN_PHONE_HEIGHT;
}
