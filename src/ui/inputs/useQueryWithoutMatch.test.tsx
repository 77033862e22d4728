import { act, renderHook } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { useQueryWithoutMatch } from './useQueryWithoutMatch';

afterEach(() => vi.useRealTimers());

it('waits for a pause before it reports that a query finds nothing', () => {
  vi.useFakeTimers();
  const { result, rerender } = renderHook(useQueryWithoutMatch, { initialProps: null as string | null });
  const reported = ['받', null, '바다x', '바다xy'].flatMap((query) => {
    rerender(query);
    const atOnce = result.current;
    act(() => void vi.advanceTimersByTime(query === '받' ? 200 : 300));
    return [atOnce, result.current];
  });
  expect(reported).toEqual([null, null, null, null, null, '바다x', '바다x', '바다xy']);
});
