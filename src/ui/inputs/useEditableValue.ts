import { useState } from 'react';

/**
 * Returns a stored value, which other devices may change, until the user edits it; from then on, returns the edited
 * value. Setting undefined discards the edit.
 */
export function useEditableValue<T>(stored: T): [T, (edited?: T) => void] {
  const [edited, setEdited] = useState<{ value: T }>();
  return [edited ? edited.value : stored, (value) => setEdited(value === undefined ? undefined : { value })];
}
