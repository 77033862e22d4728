import { expect, it, vi } from 'vitest';
import { camera } from '.';
import { appState } from '../appState';
import { links } from '../links';

const permission = { granted: false, canAskAgain: true };
vi.mock('expo-camera', () => ({
  Camera: {
    getCameraPermissionsAsync: async () => permission,
    requestCameraPermissionsAsync: async () => permission,
  },
}));

it('opens the phone’s settings only if the system no longer asks for permission, and then checks the permission again', async () => {
  const openSettings = vi.spyOn(links, 'openSettings').mockResolvedValue(true);
  const subscribe = vi.spyOn(appState, 'subscribe');
  expect(await camera.requestAccess()).toBe(false);
  expect(openSettings).not.toHaveBeenCalled();
  permission.canAskAgain = false;
  const request = camera.requestAccess();
  await vi.waitFor(() => expect(subscribe).toHaveBeenCalledOnce());
  permission.granted = true;
  subscribe.mock.calls[0]?.[0]();
  expect(await request).toBe(true);
});
