import type { GestureResponderEvent } from 'react-native';

/**
 * Returns when a button was pressed, by a clock that the page shares. Not needed on phones, where a press always
 * arrives before the next typed character.
 */
export const getPressTime = (_event: GestureResponderEvent): number | undefined => undefined;
