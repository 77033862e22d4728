import { act, renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { useLocalDateString } from './useLocalDateString';

it('notices a new day just after midnight, when the user returns, and within a minute after a clock change', () => {
  vi.useFakeTimers({ now: new Date(2026, 9, 14, 23, 59, 30) });
  const { result, unmount } = renderHook(useLocalDateString);
  const after = (ms: number) => {
    act(() => void vi.advanceTimersByTime(ms));
    return result.current;
  };
  expect([after(30_499), after(1)]).toEqual(['2026-10-14', '2026-10-15']);
  vi.setSystemTime(new Date(2026, 9, 20, 12));
  expect(after(60_000)).toBe('2026-10-20');
  // The computer has slept for a night, in which timers stand still.
  vi.setSystemTime(new Date(2026, 9, 21, 8));
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
  expect(result.current).toBe('2026-10-21');
  unmount();
  expect(vi.getTimerCount()).toBe(0);
  vi.useRealTimers();
});
