/** Links an entry to the star that it was started from. */
// TODO: keep the links of About Me.
export const linkEntryToStar = async (_starId: string, _entryId: string): Promise<{ ok: boolean }> => ({
  ok: false,
});
