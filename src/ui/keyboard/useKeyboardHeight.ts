import { useSyncExternalStore } from 'react';
import { keyboard } from '@/platform/keyboard';

const height = () => (keyboard.onScreen && keyboard.isShown() ? keyboard.height() : 0);

/** How much of the window the shown keyboard covers, for screens that lay themselves out around it. */
export const useKeyboardHeight = (): number => useSyncExternalStore(keyboard.subscribe, height, height);
