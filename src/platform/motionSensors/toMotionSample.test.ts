import { expect, it } from 'vitest';
import { toMotionSample } from './toMotionSample';

const signs = { gravity: 1, inertia: -1 } as const;

it.each([
  ['upright', 0, { x: 0, y: -9.8, z: 0 }],
  ['with its top to the left', 90, { x: -9.8, y: 0, z: 0 }],
  ['upside down', 180, { x: 0, y: 9.8, z: 0 }],
  ['with its top to the right', -90, { x: 9.8, y: 0, z: 0 }],
])('reports gravity relative to the screen on a phone held %s', (_, rotation, down) => {
  const { gravity } =
    toMotionSample({ accelerationIncludingGravity: down }, { signs, rotation: rotation }) ?? {};
  expect(gravity?.x).toBeCloseTo(0);
  expect(gravity?.y).toBeCloseTo(-9.8);
});

it('separates gravity from the phone’s own motion, and returns null without a sensor', () => {
  const reading = {
    acceleration: { x: 3, y: 0, z: 1 },
    accelerationIncludingGravity: { x: 3, y: -9, z: 1 },
  };
  expect(toMotionSample(reading, { signs, rotation: 0 })).toEqual({
    gravity: { x: 0, y: -9, z: 0 },
    inertia: { x: -3, y: -0, z: -1 },
  });
  expect(toMotionSample({ accelerationIncludingGravity: null }, { signs, rotation: 0 })).toBeNull();
});
