import type { TextLayoutEvent } from 'react-native';

/** The lines of a text as it is laid out, whatever moves it; without letters that are cut off. */
export const linesOf = ({ nativeEvent: { lines } }: TextLayoutEvent): string[] =>
  lines.map(({ text }) => text);
