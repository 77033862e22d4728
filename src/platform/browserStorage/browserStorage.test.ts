import { expect, test, vi } from 'vitest';
import { browserStorage } from './index.web';

vi.mock('../keyValue', () => ({
  keyValue: { get: async () => null, set: () => Promise.reject(new Error('The storage is full')) },
}));

test('Firefox is also asked to keep the diary if the storage is full', async () => {
  const persist = vi.fn(async () => true);
  vi.stubGlobal('navigator', { vendor: '', storage: { persist } });
  await browserStorage.requestPersistence();
  expect(persist).toHaveBeenCalledOnce();
});
