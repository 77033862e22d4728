import type { TextLayoutEvent } from 'react-native';

/** Returns the rendered lines of a text, without characters that were cut off. Transforms don't affect the result. */
export const linesOf = ({ nativeEvent: { lines } }: TextLayoutEvent): string[] =>
  lines.map(({ text }) => text);
