import { expect, it, vi } from 'vitest';
import { fetchMissingFiles } from './fetchMissingFiles';
import { mediaFetcher } from './mediaFetcher';
import { mediaStorage } from './mediaStorage';

it('waits as long as files arrive, but no longer', async () => {
  vi.useFakeTimers();
  const names = ['a.jpg', 'b.jpg', 'c.jpg', 'd.jpg', 'e.jpg', 'never.jpg'];
  let arrived = 0;
  // An entry's photos share a slow connection, so that each request takes as long as all of them.
  const timer = setInterval(() => {
    const name = names[arrived];
    if (name !== 'never.jpg') void mediaStorage.put('entry', String(name), { text: 'a photo' });
    arrived += 1;
  }, 40_000);
  mediaFetcher.set({ fileShown: vi.fn(), entryOpened: () => new Promise(() => undefined) });

  let result: boolean | undefined;
  void fetchMissingFiles(names).then((value) => (result = value));
  await vi.advanceTimersByTimeAsync(200_000);
  expect(result).toBeUndefined();
  await vi.advanceTimersByTimeAsync(120_000);
  expect(result).toBe(true);
  clearInterval(timer);
});
