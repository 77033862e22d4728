import type { TextLayoutEvent } from 'react-native';

/** Phones measure texts as they are, whatever moves them. */
export const isTransformed = (_event: TextLayoutEvent): boolean => false;
