'worklet';

import type { Box } from './boxes';

/** What the camera may show: the view, how much of it bars cover, and the sky in its own units. */
export type AboutMeCameraRange = {
  readonly width: number;
  readonly height: number;
  readonly top: number;
  readonly bottom: number;
  /** How far up from its lower edge a card covers it for a while. */
  readonly covered?: number;
  /** Absent until something is laid out. */
  readonly bounds?: Box;
  /** Where its stars are. */
  readonly filled?: Box;
  /** Centred and fitted, inside a star. */
  readonly frame?: Box;
};

/** A point of the sky shows at its place times the scale, plus x and y. */
export type CameraPlace = { readonly x: number; readonly y: number; readonly scale: number };

/** Smaller, and half of the names would be gone. */
const LOWEST_SCALE = 0.8;
const HIGHEST_SCALE = 2.4;
/** How far an edge of the sky can be dragged into the view. */
const EDGE = 60;
const SIDE = 16;
/** Where the first groups stand: a sky that has outgrown the screen opens there, large enough for all names. */
const HOME = { y: -24, width: 360, middle: 199 };
const LARGEST_OPENING = 1.4;
/** It opens a little smaller where the lower bar would else cut the last names. */
const SLIGHTLY = 0.93;
const ABOVE_BAR = 8;

/** Up to where the view is free at its lower edge. */
export const freeBottom = ({ height, bottom, covered = 0 }: AboutMeCameraRange) =>
  height - Math.max(bottom, covered);

const within = (value: number, least: number, most: number) => Math.max(least, Math.min(most, value));
const heldScale = (scale: number): number => within(scale, LOWEST_SCALE, HIGHEST_SCALE);

export function fitted(range: AboutMeCameraRange): CameraPlace {
  const { width, height, top, bottom, bounds, filled, frame } = range;
  if (!bounds) return { scale: 1, x: 0, y: top };
  if (!frame) {
    // What doesn't fit with its names lies beyond the edge.
    const whole = Math.min(LARGEST_OPENING, width / Math.max(1, bounds.width));
    const usual = Math.max(whole, Math.min(1, width / HOME.width));
    const up = Math.max(bounds.y, HOME.y);
    const low = filled ? (height - bottom - ABOVE_BAR - top) / (filled.y + filled.height - up) : usual;
    const scale = heldScale(low < usual && low > SLIGHTLY * usual ? low : usual);
    const room = width - bounds.width * scale;
    return {
      scale,
      x: room >= 0 ? room / 2 - bounds.x * scale : width / 2 - HOME.middle * scale,
      y: top - up * scale,
    };
  }
  const visible = Math.max(1, height - top - bottom);
  const room = (width - 2 * SIDE) / Math.max(1, frame.width);
  const scale = heldScale(Math.min(1, room, visible / Math.max(1, frame.height)));
  return {
    scale,
    x: width / 2 - (frame.x + frame.width / 2) * scale,
    y: top + visible / 2 - (frame.y + frame.height / 2) * scale,
  };
}

/** Whether some of its stars lie out of sight when it opens. */
export function outgrows(range: AboutMeCameraRange): boolean {
  const { width, height, top, bottom, filled } = range;
  if (!filled || width <= 0) return false;
  const { scale, x, y } = fitted(range);
  const [left, up] = [x + filled.x * scale, y + filled.y * scale];
  return (
    left < 0 ||
    left + filled.width * scale > width ||
    up < top ||
    up + filled.height * scale > height - bottom
  );
}

/** Keeps the sky from being dragged away. */
export function clampTranslate(
  value: number,
  axis: 'x' | 'y',
  scale: number,
  range: AboutMeCameraRange,
): number {
  const { width, top, bounds } = range;
  if (!bounds) return value;
  const [a, b] =
    axis === 'x'
      ? [width - (bounds.x + bounds.width) * scale - EDGE, -bounds.x * scale + EDGE]
      : [freeBottom(range) - (bounds.y + bounds.height) * scale - EDGE, top - bounds.y * scale + EDGE];
  return within(value, Math.min(a, b), Math.max(a, b));
}

/** Zooms while what lies under the focal point stays there, as far as the sky reaches. */
export function zoomAround(
  from: CameraPlace,
  factor: number,
  focal: { from: { x: number; y: number }; to: { x: number; y: number } },
  range: AboutMeCameraRange,
): CameraPlace {
  const scale = heldScale(from.scale * factor);
  const grown = scale / from.scale;
  return {
    scale,
    x: clampTranslate(focal.to.x - (focal.from.x - from.x) * grown, 'x', scale, range),
    y: clampTranslate(focal.to.y - (focal.from.y - from.y) * grown, 'y', scale, range),
  };
}

export type PinchAnchor = {
  readonly camera: CameraPlace;
  readonly focal: { readonly x: number; readonly y: number };
  readonly gestureScale: number;
};
type PinchEvent = { numberOfPointers: number; focalX: number; focalY: number; scale: number };

/** Begins anew whenever a finger has been lifted, so that nothing jumps. */
export function pinchStep(
  anchor: PinchAnchor | null,
  { numberOfPointers, focalX, focalY, scale }: PinchEvent,
  camera: CameraPlace,
  range: AboutMeCameraRange,
): { anchor: PinchAnchor | null; camera: CameraPlace | null } {
  if (numberOfPointers < 2) return { anchor: null, camera: null };
  const focal = { x: focalX, y: focalY };
  const from = anchor ?? { camera, focal, gestureScale: scale };
  const factor = scale / from.gestureScale;
  return {
    anchor: from,
    camera: zoomAround(from.camera, factor, { from: from.focal, to: focal }, range),
  };
}
