import { Easing, ReduceMotion } from 'react-native-reanimated';

/** Timing of the sheet, and of the scene that moves up to make space for it. */
export const SHEET_MOVE = {
  duration: 280,
  easing: Easing.bezier(0.2, 0.85, 0.25, 1),
  reduceMotion: ReduceMotion.System,
};
