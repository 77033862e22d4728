import { useRemoteConfig } from '@/app/remote/useRemoteConfig';
import { useDevOverride } from '@/app/runtime/qa/createDevOverride';
import { devOverrides } from '@/app/runtime/qa/devOverrides';

export function useVillageEnabled(): boolean {
  const { getVillageEnabled } = useRemoteConfig();
  return useDevOverride(devOverrides.village).value ?? getVillageEnabled();
}
