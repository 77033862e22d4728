/** Copying answers whether the clipboard took the text. */
export type Clipboard = { copy: (text: string) => Promise<boolean> };
