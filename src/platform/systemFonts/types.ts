/** One file of the fonts in which the device writes a language. */
export type SystemFontFace = {
  /** Its digest, in 64 lowercase hexadecimal digits. */
  id: string;
  uri: string;
  /** Where the file holds several cuts: which of them. */
  axes: readonly { tag: string; value: number }[];
};

export type SystemFonts = {
  /** In the order in which the device tries them; empty where it doesn't tell. */
  resolve: (locale: string) => Promise<readonly SystemFontFace[]>;
};
