import { FadeIn, FadeOut } from 'react-native-reanimated';

/** Delay between the appearance of two buttons. */
export const CHROME_STAGGER_MS = 40;
export const CHROME_IN_MS = 180;
const CHROME_OUT_MS = 120;

/**
 * How the buttons around the room appear. This is a preset animation, since a view in a browser loses its position when
 * custom keyframes end.
 */
export const chromeIn = (delay = 0) => FadeIn.duration(CHROME_IN_MS).delay(delay);

/** How the buttons around the room disappear, all at the same time. */
export const chromeOut = FadeOut.duration(CHROME_OUT_MS);
