import { ringPath, wavyEllipse } from './frameGeometry';
import { FRAME_UNIT as U, frameSize, wholeFrame } from './frameLook';
import type { FrameLayout, FramePart } from './frameTypes';
import { photoFrameArtRatio } from './photoFrameArt';

/** An oval window with a wavy ribbon around it and a bow on top. */
export function ribbonOvalFrame(aspect: number): FrameLayout {
  const size = frameSize(aspect);
  const [cx, cy] = [size.width / 2, size.height / 2];
  const [rx, ry] = [cx - 5 * U, cy - 5 * U];
  const waveHeight = 1.1 * U;
  const points = wavyEllipse(cx, cy, rx, ry, waveHeight, 17 * U);
  const photo = {
    x: cx - rx - waveHeight,
    y: cy - ry - waveHeight,
    width: 2 * (rx + waveHeight),
    height: 2 * (ry + waveHeight),
  };
  const inPhoto = points.map(
    ([x, y]) => [((x - photo.x) / photo.width) * 100, ((y - photo.y) / photo.height) * 100] as const,
  );
  const bowHeight = (30 * U) / photoFrameArtRatio('cordBow');
  const ribbon: FramePart = {
    type: 'path',
    d: ribbonPath(points),
    viewBox: size,
    box: wholeFrame(size),
    fill: '#B3162B',
    shadow: 'faint',
  };
  const bow: FramePart = {
    type: 'art',
    art: 'cordBow',
    cx,
    cy: 5 * U + 0.28 * bowHeight,
    width: 30 * U,
    height: bowHeight,
    rotation: 0,
  };
  return {
    size,
    photo,
    photoRadius: 0,
    photoClip: { type: 'path', viewBox: 100, d: ringPath(inPhoto) },
    overlay: { x: cx - 0.7 * rx, y: cy - 0.7 * ry, width: 1.4 * rx, height: 1.4 * ry },
    under: [],
    over: [ribbon, bow],
  };
}

/** Two rings that wind in opposite directions, so that only the band between them is filled. */
function ribbonPath(points: ReturnType<typeof wavyEllipse>): string {
  const sides = points.map(([x, y], i) => {
    const [fromX, fromY] = points.at(i - 1) ?? [x, y];
    const [toX, toY] = points[(i + 1) % points.length] ?? [x, y];
    const length = Math.hypot(toX - fromX, toY - fromY) || 1;
    const offset = { x: ((toY - fromY) / length) * 0.75 * U, y: (-(toX - fromX) / length) * 0.75 * U };
    return { outer: [x + offset.x, y + offset.y] as const, inner: [x - offset.x, y - offset.y] as const };
  });
  return ringPath(sides.map(({ outer }) => outer)) + ringPath(sides.map(({ inner }) => inner).toReversed());
}
