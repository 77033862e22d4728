import type { TextStyle } from 'react-native';

/** Phones draw a text in one family and find missing letters by themselves, in the same weight. */
export const fontFallback = (
  families: readonly [string, ...string[]],
  _weight: TextStyle['fontWeight'],
): TextStyle => ({ fontFamily: families[0] });
