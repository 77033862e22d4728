export const HEADER_NOLLO_BOX = { width: 64, height: 61 };
