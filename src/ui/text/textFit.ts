import type { TextInstance, TextStyle } from 'react-native';

export type TextFit = { ref: ((element: TextInstance | null) => void) | null; style: TextStyle | null };

export const NO_TEXT_FIT: TextFit = { ref: null, style: null };

/** By how much a line must shrink to fit its room; a little more than needed, so that rounding never cuts it. */
export function fitScale(textWidth: number, room: number, min: number): number {
  if (textWidth <= room + 0.01 || textWidth <= 0) return 1;
  return Math.max(min, Math.min(1, (room / textWidth) * 0.99));
}
