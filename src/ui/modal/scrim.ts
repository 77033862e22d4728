/** What lies behind dialogs and sheets. */
export const SCRIM = { color: 'rgb(20, 12, 40)', opacity: 0.45 };
