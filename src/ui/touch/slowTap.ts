/** The `maxDuration` of taps. By default, they would be ignored if the finger stays down for half a second. */
export const SLOW_TAP_MS = 5000;
