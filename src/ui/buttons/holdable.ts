/**
 * Props for a `Pressable` with `onLongPress`. In browsers, presses begin 50 ms after the touch, and movements before that
 * don't prevent a long press. On a busy page, a whole swipe can be that early, so these presses begin at once.
 */
export const HOLDABLE = { delayPressIn: 0 };
