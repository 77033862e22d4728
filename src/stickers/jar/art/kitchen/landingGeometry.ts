/** Where effects start: low on the sticker, and just under its top. */
export const landingGeometry = (x: number, y: number, r: number) => ({
  cx: x,
  cy: y - r,
  r,
  ct: y - 0.18 * r,
  top: y - 1.9 * r,
});
