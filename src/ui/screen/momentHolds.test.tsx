import { act, renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { holdMomentsFor, useMilestoneMomentHold, useMilestoneMomentsHeld } from './momentHolds';

it('holds moments back until the last hold has ended, even if the clock is changed', () => {
  vi.useFakeTimers({ now: 1_000_000 });
  const { result } = renderHook(useMilestoneMomentsHeld);
  const after = (ms: number) => {
    act(() => void vi.advanceTimersByTime(ms));
    return result.current;
  };

  act(() => holdMomentsFor(3000));
  act(() => holdMomentsFor(500));
  expect([after(2999), after(1)]).toEqual([true, false]);

  act(() => holdMomentsFor(500));
  act(() => holdMomentsFor(3000));
  vi.setSystemTime(0);
  const hold = renderHook(({ active }) => useMilestoneMomentHold(active), { initialProps: { active: true } });
  hold.rerender({ active: true });
  expect(after(3000)).toBe(true);
  hold.rerender({ active: false });
  expect(result.current).toBe(false);
  vi.useRealTimers();
});
