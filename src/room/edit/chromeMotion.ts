import { Easing, Keyframe } from 'react-native-reanimated';

/** So much later each button comes than the one before. */
export const CHROME_STAGGER_MS = 40;
const IN_MS = 180;
const OUT_MS = 120;

const GONE = { opacity: 0, transform: [{ scale: 0.7 }] };
const THERE = { opacity: 1, transform: [{ scale: 1 }] };

/** How a button of the room comes in. */
export const chromeIn = (delay = 0) =>
  new Keyframe({ 0: GONE, 100: { ...THERE, easing: Easing.out(Easing.quad) } }).duration(IN_MS).delay(delay);

/** All buttons leave together. */
export const chromeOut = new Keyframe({
  0: THERE,
  100: { ...GONE, easing: Easing.in(Easing.quad) },
}).duration(OUT_MS);
