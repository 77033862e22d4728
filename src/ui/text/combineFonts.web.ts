/** Browsers take letters that a family lacks from the next one. */
export const combineFonts = (...families: string[]): string => [...families, 'System'].join(', ');
