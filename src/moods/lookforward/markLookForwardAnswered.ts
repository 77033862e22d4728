/** Notes which entry answers a look-forward line. */
// TODO: keep the look-forward lines.
export const markLookForwardAnswered = async (_lineId: string, _entryId: string): Promise<void> => undefined;
