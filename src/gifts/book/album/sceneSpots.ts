import type { Rect } from '@/gifts/catalogue/types';
import { SCENE } from '@/gifts/book/bookLook';

/** Kept free at the sides of a card that shows less than the whole scene. */
const EDGE = 5;

/** How far the scene is moved, so that its middle lies in the card's. */
export const sceneLeft = (cardWidth: number): number => Math.round((cardWidth - SCENE.width) / 2);

/** The middle of a treasure that stands on a pixel of the scene. */
export function sceneSpot(
  [x, y]: readonly [x: number, y: number],
  [, , width, height]: Rect,
  cardWidth: number,
): { x: number; y: number } {
  const half = (width * SCENE.scale) / 2;
  const middle = sceneLeft(cardWidth) + (x + 0.5) * SCENE.scale;
  return {
    x: Math.max(half + EDGE, Math.min(cardWidth - half - EDGE, middle)),
    y: (y + 1) * SCENE.scale - (height * SCENE.scale) / 2,
  };
}
