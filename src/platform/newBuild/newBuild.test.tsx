import { expect, it, vi } from 'vitest';
import { activeTab } from '../activeTab/index.web';
import { newBuild } from './index.web';

it('starts anew only if the user still waits for it once the server has answered', async () => {
  const startAnew = vi.spyOn(activeTab, 'startAnew').mockResolvedValue(false);
  vi.stubGlobal('fetch', async () => new Response('<script src="/next.js" defer></script>'));
  await newBuild.take(() => false);
  expect(startAnew).not.toHaveBeenCalled();
  await newBuild.take(() => true);
  expect(startAnew).toHaveBeenCalledOnce();
  vi.unstubAllGlobals();
});
