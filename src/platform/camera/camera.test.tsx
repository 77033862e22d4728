import { expect, it, vi } from 'vitest';
import { links } from '../links';
import { camera } from '.';

const answer = { granted: false, canAskAgain: true };
vi.mock('expo-camera', () => ({
  Camera: {
    getCameraPermissionsAsync: async () => answer,
    requestCameraPermissionsAsync: async () => answer,
  },
}));

it('leads to the phone’s settings only when the phone asks no more', async () => {
  const openSettings = vi.spyOn(links, 'openSettings');
  expect(await camera.ask()).toBe(false);
  expect(openSettings).not.toHaveBeenCalled();
  answer.canAskAgain = false;
  expect(await camera.ask()).toBe(false);
  expect(openSettings).toHaveBeenCalledOnce();
});
