import {
  addNetworkStateListener,
  getNetworkStateAsync,
  type NetworkState,
  NetworkStateType,
} from 'expo-network';
import type { Connection, Network } from './types';

export type { Network } from './types';

export const network: Network = {
  // An unknown connection counts as metered.
  current: () => getNetworkStateAsync().then(connectionOf, () => 'other'),
  subscribe(listener) {
    let isWaiting = true;
    const tell = (connection: Connection) => {
      isWaiting = false;
      listener(connection);
    };
    const subscription = addNetworkStateListener((state) => tell(connectionOf(state)));
    void network.current().then((connection) => isWaiting && tell(connection));
    return () => {
      isWaiting = false;
      subscription.remove();
    };
  },
};

/** Whether it reaches the internet isn't asked: Android denies that behind some VPNs, and where its own test is blocked. */
function connectionOf({ isConnected, type }: NetworkState): Connection {
  if (!isConnected) return 'none';
  if (type === NetworkStateType.WIFI || type === NetworkStateType.ETHERNET) return 'wifi';
  return type === NetworkStateType.CELLULAR ? 'cellular' : 'other';
}
