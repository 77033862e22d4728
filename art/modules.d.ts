declare module 'subset-font' {
  export default function subsetFont(
    font: Uint8Array,
    text: string | undefined,
    options: {
      targetFormat: 'truetype' | 'woff2';
      keepAllGlyphs?: boolean;
      preserveNameIds?: readonly number[];
    },
  ): Promise<Uint8Array>;
}

declare module 'opentype.js/dist/opentype.mjs' {
  type Command = { type: string };
  type Glyph = {
    getPath(
      x: number,
      y: number,
      size: number,
    ): { toPathData(decimals: number): string; commands: Command[] };
  };
  type Font = {
    tables: { cmap: { glyphIndexMap: Record<string, number> } };
    names: { windows: Record<'copyright' | 'licenseURL', { en: string }> };
    charToGlyph(sign: string): Glyph;
  };
  export function parse(bytes: ArrayBuffer): Font;
}
