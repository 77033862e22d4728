export type LookForwardLine = { uniqueId: string; localDate: string; text: string };

const NO_LINES: ReadonlyMap<string, LookForwardLine> = new Map();

/** What the user looks forward to, by its day. */
// TODO: keep the look-forward lines.
export const useLookForward = () => ({ loaded: true, lines: NO_LINES });
