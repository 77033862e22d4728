import { createStore } from '@/app/runtime/store';
import { useStore } from '@/app/runtime/useStore';
import { createRemoteGetters, type RemoteGetters } from './remoteGetters';

type RemoteConfigState = {
  /** Until the first fetch has ended, whatever its end. */
  isLoading: boolean;
  /** The values can be read; this never waits long for the network. */
  isConfigReady: boolean;
  /** They were fetched in this launch. */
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

/** The same for code outside the screens. */
export const currentRemoteConfig = () => remoteConfigStore.get();

/** The getters are new with every change: a compiled component calls the same function only once. */
export function changeRemoteConfig(change: Partial<RemoteConfigState>) {
  remoteConfigStore.set((state) => ({ ...state, ...change, ...createRemoteGetters() }));
}
