import { expect, it, vi } from 'vitest';

it('lets another tab take over once all handover tasks have finished or timed out', async () => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockReturnValue();
  const channel: { onmessage?: () => void } = {};
  vi.stubGlobal('BroadcastChannel', function openChannel() {
    return channel;
  });
  const releaseLock = vi.fn<() => void>();
  const request = async (_name: string, _options: object, hold: (lock: object) => Promise<void>) =>
    hold({}).then(releaseLock);
  vi.stubGlobal('navigator', { locks: { request } });
  const { activeTab } = await import('./index.web');
  await activeTab.claim();

  const storePhotos = vi.fn<() => void>();
  activeTab.beforeHandover(async () => {
    await new Promise((resolve) => setTimeout(resolve, 30_000));
    await activeTab.write(storePhotos);
  });
  activeTab.beforeHandover(() => new Promise(() => undefined));
  channel.onmessage?.();
  await vi.advanceTimersByTimeAsync(120_000);
  expect(storePhotos).toHaveBeenCalledBefore(releaseLock);
  expect(releaseLock).toHaveBeenCalledOnce();
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});
