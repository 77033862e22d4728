import { expect, it } from 'vitest';
import { anySeeThrough, headerMayHaveAlpha } from './transparency';

it('counts alpha values up to 250 as transparent, and ignores invalid headers', () => {
  expect([anySeeThrough([0, 0, 0, 251]), anySeeThrough([0, 0, 0, 250]), anySeeThrough([0, 0, 0])]).toEqual([
    false,
    true,
    false,
  ]);
  expect(headerMayHaveAlpha(new Uint8Array([1, 2]))).toBe(null);
});
