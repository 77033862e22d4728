/** The view that a sky fills, in points. */
export type SkyView = {
  readonly width: number;
  readonly height: number;
  /** What a bar covers at its lower edge. */
  readonly bottomInset: number;
  readonly pixelRatio: number;
};

/** The units in which skies are painted. */
export type SkyFrame = {
  /** Points a unit. */
  readonly scale: number;
  /** `FRAME_WIDTH`, and more only where the view is wider than a phone held upright. */
  readonly width: number;
  readonly height: number;
  /** Above it nothing is covered: what stands on a ground stands there. */
  readonly foot: number;
  /** Pixels a point. */
  readonly density: number;
};

export const FRAME_WIDTH = 402;
/** What is painted beyond each side, as skies follow the camera a little. */
export const FRAME_PAD = 48;

/** A wide view shows more of the sky, instead of a moon as large as the screen. */
const LEAST_HEIGHT = 700;
const LEAST_SCALE = 0.8;

export function skyFrameOf({ width, height, bottomInset, pixelRatio }: SkyView): SkyFrame {
  const scale = Math.min(width / FRAME_WIDTH, Math.max(LEAST_SCALE, height / LEAST_HEIGHT));
  return {
    scale,
    width: width / scale,
    height: height / scale,
    foot: (height - bottomInset) / scale,
    density: Math.max(1, Math.min(3, pixelRatio)),
  };
}

/** What is scattered over a frame, for one of this width: it goes on beyond, in another order. */
export const scattered = <Thing extends { readonly x: number }>(
  things: readonly Thing[],
  width: number,
): Thing[] =>
  Array.from({ length: Math.ceil(width / FRAME_WIDTH) }, (_, part) => {
    const first = (part * 7) % things.length;
    const others = [...things.slice(first), ...things.slice(0, first)];
    return others.map((thing, at) => ({ ...thing, x: (things[at] ?? thing).x + part * FRAME_WIDTH }));
  })
    .flat()
    .filter(({ x }) => x < width);
