/** The size of the cat at the top of the settings, in points. */
export const HEADER_NOLLO_BOX = { width: 64, height: 61 };
