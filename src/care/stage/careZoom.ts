import { clamp } from '@/app/runtime/clamp';
import type { CareZoom } from './careSceneTransform';

export type Point = { x: number; y: number };
export type Size = { width: number; height: number };
/** Free band between the top row and the dock. The cat's feet stand at `feetY`. */
export type CareBand = { top: number; bottom: number; feetY: number };

/** Centre of the top row, in points below the safe area. */
export const CARE_CHROME_ROW_CENTRE = 27;
export const CARE_CHROME_ROW_HEIGHT = 38;
const BAND_GAP = 8;
const FEET_LINE = 0.555;
const HEAD_ROOM = 20;
const LARGEST = 2.15;
const SMALLEST = 1.6;
const REFERENCE_WIDTH = 402;

/** Size of the cat's drawing for a cat of size 1, and the share of its height at which the feet stand. */
export const CARE_PROTO_BOX = { width: 1.2275, height: 1.209642857142857, feetAt: 0.883 };

export const careBandTop = (safeTop: number): number =>
  safeTop + CARE_CHROME_ROW_CENTRE + CARE_CHROME_ROW_HEIGHT / 2 + BAND_GAP;

function careBand({ safeTop, dockTop }: { safeTop: number; dockTop: number }): CareBand {
  const top = careBandTop(safeTop);
  return { top, bottom: dockTop, feetY: top + FEET_LINE * (dockTop - top) };
}

type Options = {
  screen: Size;
  /** Width of the scene, of which low screens show only a part. */
  sceneWidth?: number;
  sceneHeight: number;
  safeTop: number;
  dockTop: number;
  /** Position of the cat's feet, and its height, before the zoom. */
  feet: Point;
  characterHeight: number;
};

/** Zooms so that the cat stands in the middle of the band while the scene still covers the screen. */
export function careZoom({
  screen,
  sceneWidth = screen.width,
  sceneHeight,
  safeTop,
  dockTop,
  feet,
  characterHeight,
}: Options) {
  const band = careBand({ safeTop, dockTop });
  const wanted = characterHeight > 0 ? (band.feetY - band.top - HEAD_ROOM) / characterHeight : LARGEST;
  const scale = clamp(wanted, SMALLEST, LARGEST);
  const tx = clamp(screen.width / 2 - scale * feet.x, screen.width - scale * sceneWidth, 0);
  const ty = clamp(band.feetY - scale * feet.y, screen.height - scale * sceneHeight, 0);
  const zoom: CareZoom = { scale, tx, ty };
  return {
    ...zoom,
    feet: { x: scale * feet.x + tx, y: scale * feet.y + ty },
    band,
    k: screen.width / REFERENCE_WIDTH,
  };
}
