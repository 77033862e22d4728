import type { GestureResponderEvent } from 'react-native';

/** When a button was pressed, by a clock that the page has too. Phones bring each press there before the next letter. */
export const pressedAt = (_event: GestureResponderEvent): number | undefined => undefined;
