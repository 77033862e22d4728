'worklet';

import { clamp } from '@/app/runtime/clamp';

type Size = { width: number; height: number };

/** Towards which point of the scene it grows, and how large it is at the end. */
export type FocalZoom = { x: number; y: number; scale: number };

/** The scene pulled up by `pull` points, and grown towards a point of it, which stays where it is. */
export const focalTransform = (pull: number, progress: number, focus: FocalZoom, scene: Size) => {
  const scale = 1 + progress * (focus.scale - 1);
  return [
    { translateY: pull },
    { translateX: (scene.width / 2 - focus.x) * (scale - 1) },
    { translateY: (scene.height / 2 - focus.y) * (scale - 1) },
    { scale },
  ] as const;
};

/** Between rest and the whole range, however far the finger goes. */
export const pulledTo = (start: number, travel: number, range: number): number =>
  clamp(start + travel, -range, 0);
