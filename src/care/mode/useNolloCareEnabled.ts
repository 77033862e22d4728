import { useRemoteConfig } from '@/app/remote/useRemoteConfig';

/** Whether one can come close to the cat. */
export const useNolloCareEnabled = (): boolean => useRemoteConfig().getNolloCareEnabled();
