import { useRemoteConfig } from '@/app/remote/useRemoteConfig';

export const useVillageEnabled = (): boolean => useRemoteConfig().getVillageEnabled();
