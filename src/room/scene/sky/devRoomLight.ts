import { devOverrides } from '@/app/runtime/qa/devOverrides';

const { snapshot, subscribe, hydrate } = devOverrides.roomLight;

/** The light that testers have set; null leaves it to the user. */
export function getDevRoomLightOverride(): 'on' | 'off' | null {
  const { value } = snapshot();
  if (value === null) return null;
  return value ? 'on' : 'off';
}

export function subscribeDevSky(listener: () => void): () => void {
  void hydrate();
  return subscribe(listener);
}
