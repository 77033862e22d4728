import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createIdleTimer } from './idleTimer';
import { useIdleLines } from './useIdleLines';
import { useMailboxGiftLine } from './useMailboxGiftLine';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** A screen that can be left and entered again. */
function simulateScreen() {
  const listeners = { focus: new Set<() => void>(), blur: new Set<() => void>() };
  let hasFocus = true;
  return {
    isFocused: () => hasFocus,
    addListener: (event: 'focus' | 'blur', listener: () => void) => {
      listeners[event].add(listener);
      return () => void listeners[event].delete(listener);
    },
    emit(event: 'focus' | 'blur') {
      hasFocus = event === 'focus';
      act(() => listeners[event].forEach((listener) => listener()));
    },
  };
}
const advanceTime = (ms: number) => act(() => void vi.advanceTimersByTime(ms));

it('reports the room as idle after a second without touches, until the focus changes or a hold is set', () => {
  const events: string[] = [];
  const timer = createIdleTimer(1000, (idle) => events.push(idle ? 'idle' : 'awake'));
  timer.setFocused(true);
  const stop = timer.watchFree((free) => events.push(free ? 'free' : 'busy'));
  timer.watchFree((free) => events.push(free ? 'free but for care' : 'busy with more'), { ignoring: 'care' });
  const newEvents = () => events.splice(0);
  expect(newEvents()).toEqual(['free', 'free but for care']);

  vi.advanceTimersByTime(900);
  timer.pressIn('pan');
  vi.advanceTimersByTime(900);
  timer.pressOut('pan');
  vi.advanceTimersByTime(999);
  expect(newEvents()).toEqual(['busy', 'busy with more', 'free', 'free but for care']);
  vi.advanceTimersByTime(1);
  timer.pressIn('pan');
  expect(newEvents()).toEqual(['idle', 'busy', 'busy with more']);

  timer.setFocused(false);
  timer.setFocused(true);
  expect(newEvents()).toEqual(['awake', 'free', 'free but for care']);
  timer.setHold('care', true);
  vi.advanceTimersByTime(5000);
  expect(newEvents()).toEqual(['busy']);

  stop();
  timer.setHold('care', false);
  expect(newEvents()).toEqual([]);
});

it('lets the cat speak less and less often, until the user returns to the screen', () => {
  const navigation = simulateScreen();
  const speak = vi.fn(() => true);
  const alwaysFree = (listener: (free: boolean) => void) => {
    listener(true);
    return () => undefined;
  };
  renderHook(() => useIdleLines({ enabled: true, watchFree: alwaysFree, blocked: false, navigation, speak }));
  const lineCountAfter = (seconds: number) => {
    advanceTime(seconds * 1000);
    return speak.mock.calls.length;
  };
  speak.mockReturnValueOnce(false);
  expect([
    lineCountAfter(20),
    lineCountAfter(20),
    lineCountAfter(39),
    lineCountAfter(1),
    lineCountAfter(80),
  ]).toEqual([1, 2, 2, 3, 4]);
  navigation.emit('focus');
  expect([lineCountAfter(160), lineCountAfter(40)]).toEqual([5, 6]);
});

it('shows a line about the mailbox until it is dismissed, and again when the user returns to the screen', () => {
  const navigation = simulateScreen();
  const { result, rerender } = renderHook(
    (props) => useMailboxGiftLine({ canSpeak: true, text: () => 'A box!', navigation, ...props }),
    { initialProps: { waiting: true } },
  );
  const lineAfter = (ms: number) => {
    advanceTime(ms);
    return result.current.line;
  };
  expect([lineAfter(599), lineAfter(1)]).toEqual([null, 'A box!']);
  act(result.current.dismiss);
  expect(lineAfter(5000)).toBeNull();
  navigation.emit('blur');
  expect(lineAfter(5000)).toBeNull();
  navigation.emit('focus');
  expect(lineAfter(600)).toBe('A box!');
  rerender({ waiting: false });
  expect(result.current.line).toBeNull();
});
