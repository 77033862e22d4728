import { useRemoteConfig } from '@/app/remote/useRemoteConfig';
import { useDevOverride } from '@/settings/qa/createDevOverride';
import { devOverrides } from '@/settings/qa/devOverrides';

/** Whether one can come close to the cat. */
export function useNolloCareEnabled(): boolean {
  const { getNolloCareEnabled } = useRemoteConfig();
  return useDevOverride(devOverrides.nolloCare).value ?? getNolloCareEnabled();
}
