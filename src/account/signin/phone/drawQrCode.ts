/** The width of the empty margin that cameras need around the code, in squares. */
const MARGIN = 4;

export type QrDrawing = { size: number; path: string };

/** Returns the dark squares as an SVG path, in a box that is `size` squares wide. */
export async function drawQrCode(text: string): Promise<QrDrawing> {
  const { encode } = await import('uqr');
  const { size, data } = encode(text, { ecc: 'M', border: MARGIN });
  const rows = data.map((row, y) => row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : '')).join(''));
  return { size, path: rows.join('') };
}
