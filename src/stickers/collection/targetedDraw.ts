/** The draw that a pack's own page offers. */
export type TargetedDraw = {
  /** Stickers of the pack that it can still give. */
  drawableRemaining: number;
  /** Draws from packs that are left today. */
  remaining: number;
  onDraw: () => void;
};
