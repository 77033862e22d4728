import { act, renderHook } from '@testing-library/react';
import { expect, it } from 'vitest';
import { remoteConfig } from '@/base/remote/config/remoteConfig';
import { shownTabs } from '@/ui/screen/tabBar/tabBar';
import { useHomeState } from './useHomeState';

it('keeps invitations waiting until the next start if the room is switched on in an app without its tab', async () => {
  await remoteConfig.setDefaults({ room_decoration_enabled: true, village_enabled: true });
  const { result } = renderHook(useHomeState);
  expect(result.current.isVillageOn).toBe(true);
  act(() => shownTabs.set(['MyJournals']));
  expect(result.current.isVillageOn).toBe(false);
});
