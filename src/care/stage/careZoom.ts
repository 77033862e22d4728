import { clamp } from '@/app/runtime/clamp';
import type { CareZoom } from './careSceneTransform';

export type Point = { x: number; y: number };
export type Size = { width: number; height: number };
/** What is left between the top row and the dock; the cat's feet stand at `feetY`. */
export type CareBand = { top: number; bottom: number; feetY: number };

/** Of the row at the top, in points below the safe area. */
export const CARE_CHROME_ROW_CENTRE = 27;
export const CARE_CHROME_ROW_HEIGHT = 38;
const BAND_GAP = 8;
const FEET_LINE = 0.555;
const HEAD_ROOM = 20;
const LARGEST = 2.15;
const SMALLEST = 1.6;
const REFERENCE_WIDTH = 402;

/** The cat's drawing, for a cat of size 1: its feet stand that far down. */
export const CARE_PROTO_BOX = { width: 1.2275, height: 1.209642857142857, feetAt: 0.883 };

export const careBandTop = (safeTop: number): number =>
  safeTop + CARE_CHROME_ROW_CENTRE + CARE_CHROME_ROW_HEIGHT / 2 + BAND_GAP;

function careBand({ safeTop, dockTop }: { safeTop: number; dockTop: number }): CareBand {
  const top = careBandTop(safeTop);
  return { top, bottom: dockTop, feetY: top + FEET_LINE * (dockTop - top) };
}

type Options = {
  screen: Size;
  /** Low screens show only a part of it. */
  sceneWidth?: number;
  sceneHeight: number;
  safeTop: number;
  dockTop: number;
  /** Where the cat stands, and how high it is, before the scene grows. */
  feet: Point;
  characterHeight: number;
};

/** Brings the cat to the middle of the band; the scene still covers the whole screen, but for what lies beside it. */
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
