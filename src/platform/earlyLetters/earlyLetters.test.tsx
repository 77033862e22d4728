import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { earlyLetters } from '.';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('keeps what was typed for a text, however long it takes to open', async () => {
  const ticket = earlyLetters.listen();
  const field = document.querySelector('textarea');
  if (field) field.value = 'Sea';
  vi.advanceTimersByTime(60_000);

  const written = new Promise((resolve) => {
    void earlyLetters.handOver(ticket, {
      write: async (typing) => resolve(typing),
      takeKeys: () => undefined,
    });
  });
  const nothing = new Promise((resolve) => setTimeout(resolve, 1000));
  await vi.advanceTimersByTimeAsync(1000);
  expect(await Promise.race([written, nothing])).toEqual({ erased: 0, letters: 'Sea' });
  earlyLetters.giveUp(ticket);
});
