/** Props for a window that is closing or about to close: anything typed there is meant for the screen behind it. */
export const CLOSING_WINDOW_PROPS = { dataSet: { leaving: '' } };
