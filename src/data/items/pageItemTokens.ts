/** Stands in an item's export HTML where the address of its n-th media file goes. */
export const pageItemFileToken = (n: number): string => `{{pageItemFile:${n}}}`;

/** The same for its n-th built-in picture. */
export const pageItemAssetToken = (n: number): string => `{{pageItemAsset:${n}}}`;

export const fillPageItemFiles = (html: string, addresses: readonly string[]): string =>
  html.replace(/\{\{pageItemFile:(\d+)\}\}/g, (_, n) => addresses[Number(n)] ?? '');

export const fillPageItemAssets = (html: string, addresses: readonly string[]): string =>
  html.replace(/\{\{pageItemAsset:(\d+)\}\}/g, (_, n) => addresses[Number(n)] ?? '');
