/** What lies behind dialogs and sheets. */
export const SCRIM = { color: 'rgb(20, 12, 40)', opacity: 0.45 };

/** Keeps a dialog's card away from the window's edges. */
export const DIALOG_WINDOW = { padding: 24 };
