import { act, renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { useTimeZone } from './useTimeZone';

it('detects within a minute that the user has changed time zones', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  const offset = vi.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-60);
  const { result, unmount } = renderHook(useTimeZone);
  const before = result.current;
  offset.mockReturnValue(300);
  await act(() => vi.advanceTimersByTimeAsync(60_000));
  expect(result.current).not.toBe(before);
  unmount();
  expect(vi.getTimerCount()).toBe(0);
  vi.useRealTimers();
});
