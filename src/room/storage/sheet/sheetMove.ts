import { Easing, ReduceMotion } from 'react-native-reanimated';

/** How the sheet comes, and the scene makes room for it. */
export const SHEET_MOVE = {
  duration: 280,
  easing: Easing.bezier(0.2, 0.85, 0.25, 1),
  reduceMotion: ReduceMotion.System,
};
