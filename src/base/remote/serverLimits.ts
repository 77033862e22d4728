// Limits that the server enforces. The app must not exceed them.

/** The maximum size of a request: more than the app sends at once, even for a diary of fifty years. */
export const MAX_REQUEST_BYTES = 64 * 1024 * 1024;
/** The maximum number of entries that are read in one batch. */
export const MAX_BATCH_ENTRIES = 50;
export const MAX_FRIENDS = 50;
/** The maximum number of other users' houses in one answer. */
export const MAX_ROOMS_PER_REQUEST = 10;
