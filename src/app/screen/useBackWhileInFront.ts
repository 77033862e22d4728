import { useScreenFocused } from '@/ui/motion/visible/useScreenFocused';
import { useBack } from './useBack';

/** Takes the way back for something within the screen that is to be left first. */
export const useBackWhileInFront = (leave: () => void) => useBack(useScreenFocused(), leave);
