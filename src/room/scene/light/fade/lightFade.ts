import { Easing } from 'react-native-reanimated';

/** How everything fades that the room light changes, inside and in the yard. */
export const LIGHT_FADE_MS = 200;
export const LIGHT_FADE_EASING = Easing.out(Easing.quad);
