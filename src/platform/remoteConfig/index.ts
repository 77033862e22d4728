import { keyValue } from '../keyValue';
import { createRemoteConfig } from './createRemoteConfig';

export type { RemoteConfig, RemoteValue } from './types';

/** Where the app isn't served by the server itself, the build names its address. */
const SERVER = process.env.EXPO_PUBLIC_SERVER_URL ?? '';

export const remoteConfig = createRemoteConfig(async () => {
  const response = await fetch(`${SERVER}/remote-config.json`, { cache: 'no-store' });
  if (!response.ok) throw new Error(`The remote configuration answers ${response.status}`);
  return response.json();
}, keyValue);
