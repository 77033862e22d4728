import { expect, it, vi } from 'vitest';
import { createDaysReader } from './createDaysReader';

it('reads the days again after a failure, even if they haven’t changed since', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const list = vi.fn<() => Promise<string[]>>().mockResolvedValue(['2026-10-14']);
  list.mockRejectedValueOnce(new Error('busy'));
  const reader = createDaysReader(list);
  for (let attempt = 0; attempt < 3; attempt += 1) await reader.read(1);
  expect(reader.get()).toEqual({ loaded: true, days: new Set(['2026-10-14']) });
  expect(list).toHaveBeenCalledTimes(2);
});
