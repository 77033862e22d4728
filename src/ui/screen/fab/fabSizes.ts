export const WRITE_FAB_SIZE = 56;

/** The space to leave free below the last row of a list, so that the write button doesn't cover the row. */
export const WRITE_FAB_CLEARANCE = 80;
