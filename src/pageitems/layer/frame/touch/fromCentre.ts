import type { Point, Size } from '@/data/items/types';

/** How far on the screen a touch lies from the middle of a view; phones count it in the scaled and turned view. */
export function fromCentre(touch: Point, view: Size, scale: number, rotation: number): Point {
  'worklet';
  const angle = (rotation * Math.PI) / 180;
  const x = (touch.x - view.width / 2) * scale;
  const y = (touch.y - view.height / 2) * scale;
  return { x: x * Math.cos(angle) - y * Math.sin(angle), y: x * Math.sin(angle) + y * Math.cos(angle) };
}
