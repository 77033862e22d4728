/** Long enough to meet a friend's cat when the app is opened every second day. */
export const VISIT_WINDOW_MS = 48 * 3_600_000;
