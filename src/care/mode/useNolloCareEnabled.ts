import { useRemoteConfig } from '@/app/remote/useRemoteConfig';
import { useDevOverride } from '@/app/runtime/qa/createDevOverride';
import { devOverrides } from '@/app/runtime/qa/devOverrides';

/** Whether one can come close to the cat. */
export function useNolloCareEnabled(): boolean {
  const { getNolloCareEnabled } = useRemoteConfig();
  return useDevOverride(devOverrides.nolloCare).value ?? getNolloCareEnabled();
}
