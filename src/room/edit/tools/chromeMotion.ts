import { FadeIn, FadeOut } from 'react-native-reanimated';

/** Delay between two buttons. */
export const CHROME_STAGGER_MS = 40;
export const CHROME_IN_MS = 180;
const CHROME_OUT_MS = 120;

// No keyframes of our own: browsers take a view out of its place once they have ended.
/** How a button of the room comes in. */
export const chromeIn = (delay = 0) => FadeIn.duration(CHROME_IN_MS).delay(delay);

/** All buttons leave together. */
export const chromeOut = FadeOut.duration(CHROME_OUT_MS);
