export const WRITE_FAB_SIZE = 56;

/** What a list keeps free under its last row, above the floating tab bar. */
export const WRITE_FAB_CLEARANCE = 80;
