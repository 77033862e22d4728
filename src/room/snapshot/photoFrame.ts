import { clamp } from '@/app/runtime/clamp';

const SNAPSHOT_MAX_WIDTH_PX = 1080;
/** The height of every picture of the room over its width. */
export const SNAPSHOT_PHOTO_ASPECT = 1.4052307203886978;

/** Places a picture of the room in a window that is too low for it, with the cat in its middle. */
export const IN_LOW_WINDOW = {
  position: 'absolute',
  top: '50%',
  width: '100%',
  aspectRatio: 1 / SNAPSHOT_PHOTO_ASPECT,
  transform: [{ translateY: '-71%' }],
} as const;

export type Size = { width: number; height: number };
export type PhotoRect = Size & { left: number; top: number };

export type PhotoFrame = {
  /** The size of the view in points, and the part of it to keep. */
  scene: Size;
  rect: PhotoRect;
  /** The screen's pixels for each point. */
  density: number;
  maxWidthPx?: number;
};

/** As wide as the scene, around the middle of what nothing covers. */
export function snapshotPhotoRect(scene: Size, band: { top: number; bottom: number }): PhotoRect {
  const height = Math.min(scene.width * SNAPSHOT_PHOTO_ASPECT, scene.height);
  const width = Math.min(scene.width, height / SNAPSHOT_PHOTO_ASPECT);
  const centred = (band.top + band.bottom - height) / 2;
  return {
    left: (scene.width - width) / 2,
    top: clamp(centred, 0, scene.height - height),
    width,
    height,
  };
}

/** Just large enough for what is kept, and never above the screen's own resolution. */
export function captureSize({ scene, rect, density, maxWidthPx = SNAPSHOT_MAX_WIDTH_PX }: PhotoFrame): Size {
  const share = rect.width > 0 ? Math.min(1, rect.width / scene.width) : 1;
  const widest = Math.min(maxWidthPx, SNAPSHOT_MAX_WIDTH_PX) / Math.max(density, 1) / share;
  const width = Math.min(scene.width, widest);
  return { width, height: (width * scene.height) / scene.width };
}

/** In pixels of the captured picture, and inside it. */
export function cropBox(rect: PhotoRect, scene: Size, picture: Size) {
  const scale = picture.width / scene.width;
  const x = Math.max(0, Math.round(rect.left * scale));
  const y = Math.max(0, Math.round(rect.top * scale));
  const right = Math.min(picture.width, Math.round((rect.left + rect.width) * scale));
  const bottom = Math.min(picture.height, Math.round((rect.top + rect.height) * scale));
  return { x, y, width: right - x, height: bottom - y };
}
