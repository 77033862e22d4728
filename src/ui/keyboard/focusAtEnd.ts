import type { TextInputInstance } from 'react-native';

/** Focuses a text field. Phones put the caret at the end of its text. */
export const focusAtEnd = (field: TextInputInstance | null) => field?.focus();
