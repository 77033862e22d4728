import type { TextInputInstance } from 'react-native';

/** Focuses a text field. If it has several lines, browsers put the caret at the start of its text. */
export function focusAtEnd(field: TextInputInstance | null) {
  // Before the field gets the focus, since browsers then scroll to the caret.
  if (field instanceof HTMLTextAreaElement && field.selectionEnd === 0)
    field.setSelectionRange(field.value.length, field.value.length);
  field?.focus();
}
