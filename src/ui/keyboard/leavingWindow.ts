/** Marks a window that closes or is about to: letters typed there are meant for what comes back into sight. */
export const LEAVING_WINDOW = { dataSet: { leaving: '' } };
