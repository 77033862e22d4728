import { useWindowDimensions } from 'react-native';
import { keyboard } from '@/platform/keyboard';

const MAX_SHORT_HEIGHT = 700;

/** Whether the window is shorter than on most phones. Layouts then drop pictures in favor of text and buttons. */
export const useShortWindow = (): boolean =>
  keyboard.heightWithoutKeyboard(useWindowDimensions()) < MAX_SHORT_HEIGHT;
