/** Phones draw a text in one family and find missing letters by themselves. */
export const combineFonts = (first: string, ..._fallbacks: string[]): string => first;
