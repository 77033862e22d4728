/** The maximum width of lists of entries and folders, including their margins. */
export const LIST_MAX_WIDTH = 712;
