import { type ReactNode, useEffect } from 'react';
import { startRemoteConfig } from './startRemoteConfig';

export function RemoteConfigProvider({ children }: { children: ReactNode }) {
  useEffect(startRemoteConfig, []);
  return children;
}
