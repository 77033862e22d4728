/** Names and types of files may be missing or wrong: their first letters tell. */
export const isHeic = async (file: Blob): Promise<boolean> =>
  /^ftyp(he[iv]|mif1|msf1)/.test(await file.slice(4, 12).text());
