import type { TextInstance, TextStyle } from 'react-native';
import { breaksMidWord } from './breaksMidWord';

export type TextFit = { ref: ((element: TextInstance | null) => void) | null; style: TextStyle | null };

export const NO_TEXT_FIT: TextFit = { ref: null, style: null };

/** By how much a line must shrink to fit its room; a little more than needed, so that rounding never cuts it. */
export function fitScale(textWidth: number, room: number, min: number): number {
  if (textWidth <= room + 0.01 || textWidth <= 0) return 1;
  return Math.max(min, Math.min(1, (room / textWidth) * 0.99));
}

const FIT_STEP = 0.05;

/** What the lines of one layout pass ask for: the next size, and whether that is the last one. */
export function fitLinesStep(facts: {
  text: string;
  scale: number;
  /** Without those that were cut off. */
  lines: readonly string[];
  maxLines: number;
  floor: number;
}): { scale: number; settled: boolean } {
  const { text, scale, lines, maxLines, floor } = facts;
  const isWhole = lettersOf(lines.join('')) >= lettersOf(text);
  if (isWhole && lines.length <= maxLines && !breaksMidWord(lines)) return { scale, settled: true };
  if (scale <= floor + 0.000001) return { scale: floor, settled: true };
  return { scale: Math.max(floor, Math.round((scale - FIT_STEP) * 100) / 100), settled: false };
}

const lettersOf = (text: string): number => text.replaceAll(/\s/g, '').length;
