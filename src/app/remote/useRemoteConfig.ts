import { createStore } from '@/app/runtime/store';
import { useStore } from '@/app/runtime/useStore';
import { createRemoteGetters, type RemoteGetters } from './remoteGetters';

type RemoteConfigState = {
  /** True until the first fetch has ended, successfully or not. */
  isLoading: boolean;
  /** Whether the values can be read, which never waits long for the network. */
  isConfigReady: boolean;
  /** Whether the values were fetched during this launch. */
  hasResolvedConfig: boolean;
  error: unknown;
};

const remoteConfigStore = createStore<RemoteConfigState & RemoteGetters>({
  isLoading: true,
  isConfigReady: false,
  hasResolvedConfig: false,
  error: null,
  ...createRemoteGetters(),
});

export const useRemoteConfig = () => useStore(remoteConfigStore);

/** Reads the remote configuration outside of components. */
export const currentRemoteConfig = () => remoteConfigStore.get();

/**
 * Changes the configuration and replaces all getters, since the compiler caches the result of an unchanged function.
 */
export function changeRemoteConfig(change: Partial<RemoteConfigState>) {
  remoteConfigStore.set((state) => ({ ...state, ...change, ...createRemoteGetters() }));
}
