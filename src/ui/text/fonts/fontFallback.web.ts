import type { TextStyle } from 'react-native';

/** Browsers take missing letters from the next family, which needs to be told the weight. */
export const fontFallback = (
  families: readonly [string, ...string[]],
  fontWeight: TextStyle['fontWeight'],
): TextStyle => ({
  fontFamily: [...families, 'System'].join(', '),
  ...(fontWeight && { fontWeight }),
});
