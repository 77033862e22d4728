const LARGEST_SIDE = 8192;
const LARGEST_AREA = 30_000_000;

/** Undefined for the natural size; pictures beyond what devices can draw are scaled down. */
export function captureSizeForNote(
  width: number,
  height: number,
  pixelRatio: number,
): { width: number; height: number } | undefined {
  if (width <= 0 || height <= 0 || pixelRatio <= 0) return undefined;
  const [w, h] = [width * pixelRatio, height * pixelRatio];
  const factor = Math.min(1, LARGEST_SIDE / Math.max(w, h), Math.sqrt(LARGEST_AREA / (w * h)));
  if (factor === 1) return undefined;
  return { width: Math.floor(width * factor), height: Math.floor(height * factor) };
}
