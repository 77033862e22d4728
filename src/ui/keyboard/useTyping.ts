import { useSyncExternalStore } from 'react';
import { keyboard } from '@/platform/keyboard';

/** Whether the user is typing: a keyboard is shown, or in a browser a text field has the focus. */
export const useTyping = (): boolean =>
  useSyncExternalStore(keyboard.subscribe, keyboard.isShown, keyboard.isShown);
