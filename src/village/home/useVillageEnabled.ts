import { useRemoteConfig } from '@/app/remote/useRemoteConfig';
import { useDevOverride } from '@/settings/qa/createDevOverride';
import { devOverrides } from '@/settings/qa/devOverrides';

export function useVillageEnabled(): boolean {
  const { getVillageEnabled } = useRemoteConfig();
  return useDevOverride(devOverrides.village).value ?? getVillageEnabled();
}
