import { act, renderHook } from '@testing-library/react';
import { expect, it } from 'vitest';
import { useCatDepth } from './useCatDepth';

it('uses the depth of the spot where the cat is put down, not the depth to which it had walked', () => {
  const { result, rerender } = renderHook(useCatDepth, { initialProps: { x: 0.2, y: 0.9 } });
  act(() => result.current[1](0.4));
  expect(result.current[0]).toBe(0.4);
  rerender({ x: 0.7, y: 0.9 });
  expect(result.current[0]).toBe(0.9);
});
