import { expect, it } from 'vitest';
import { findVisibleSpot } from './findVisibleSpot';

const cat = { halfWidth: 0.1, height: 0.3 };
const wardrobe = (left: number, right: number, y: number) => ({ left, right, y, depth: 0.1, height: 1 });

it('moves a cat out from behind the furniture, unless part of it is visible', () => {
  const home = { x: 0.5, y: 0.5 };
  const spotBehind = (...pieces: ReturnType<typeof wardrobe>[]) => findVisibleSpot(home, pieces, cat);
  expect(spotBehind(wardrobe(0.5, 0.7, 0.3))).toBe(home);
  expect(spotBehind(wardrobe(0.5, 0.7, 0.3), wardrobe(0.3, 0.5, 0.3))).toEqual({ x: 0.2, y: 0.35 });
  expect(spotBehind(wardrobe(0, 1, 0.3))).toEqual({ x: 0.5, y: 0.2 });
  expect(spotBehind(wardrobe(0, 1, 0))).toBe(home);
});
