import { useRemoteConfig } from '@/app/remote/useRemoteConfig';

/** Null until the remote configuration tells: an unknown switch isn't one that is off. */
export function useSyncSwitch(): boolean | null {
  const { isConfigReady, getSyncEnabled } = useRemoteConfig();
  return isConfigReady ? getSyncEnabled() : null;
}
