import { createDeviceChoice } from '@/data/store/createDeviceChoice';
import { StorageKeys } from '@/data/store/StorageKeys';
import { useDeviceChoice } from '@/data/store/useHeld';

/** Whether stored entries open for reading only, until they are tapped twice. */
const choice = createDeviceChoice({
  key: StorageKeys.EDIT_PROTECTION,
  parse: (stored) => stored === 'true',
  fallback: false,
  tag: 'EditProtection',
});

export const { load: loadEditProtection, set: setEditProtection } = choice;

export const useEditProtection = () => useDeviceChoice(choice);
