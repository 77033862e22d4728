// The first and last days of the seasons, and the days of their tracks that hold a box unless the remote configuration
// says otherwise.

export const ACORN_CABIN_START = '2026-11-01';
export const ACORN_CABIN_END = '2026-11-30';
export const ACORN_CABIN_BOX_DAYS: readonly number[] = [2, 5, 9, 12, 16, 19];

export const XMAS_START = '2026-12-01';
export const XMAS_END = '2026-12-31';
export const XMAS_BOX_DAYS: readonly number[] = [2, 5, 9, 12, 16, 19];
