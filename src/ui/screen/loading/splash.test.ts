import { afterEach, beforeEach, expect, it, vi } from 'vitest';

beforeEach(() => {
  vi.resetModules();
  vi.useFakeTimers();
});
afterEach(() => void vi.useRealTimers());

it('hides the splash screen once, even if that fails, and notifies each listener once', async () => {
  const { splash } = await import('@/platform/splash');
  const hide = vi.spyOn(splash, 'hide').mockRejectedValue(new Error('gone'));
  const { hideSplash, holdSplashAtMost, onSplashHidden } = await import('./splash');
  const notified: string[] = [];
  onSplashHidden(() => notified.push('left'))();
  onSplashHidden(() => notified.push('first'));
  const tooLate = vi.fn();
  holdSplashAtMost(500, tooLate);
  hideSplash();
  hideSplash();
  await vi.advanceTimersByTimeAsync(1000);
  onSplashHidden(() => notified.push('late'));
  expect([hide.mock.calls.length, notified, tooLate.mock.calls.length]).toEqual([1, ['first', 'late'], 0]);
});

it('hides the splash screen after a timeout, and ignores further timeouts while one is running', async () => {
  const { holdSplashAtMost, isSplashHidden } = await import('./splash');
  const fired: string[] = [];
  const cancel = holdSplashAtMost(100, () => fired.push('cancelled'));
  holdSplashAtMost(50, () => fired.push('second'))();
  cancel();
  holdSplashAtMost(300, () => fired.push('third'));
  cancel();
  await vi.advanceTimersByTimeAsync(299);
  expect(isSplashHidden()).toBe(false);
  await vi.advanceTimersByTimeAsync(1);
  expect([fired, isSplashHidden()]).toEqual([['third'], true]);
});
