/** The widest that a column of the season's pages grows, and the sheets that follow it. */
export const PASS_COLUMN_MAX_WIDTH = 440;
