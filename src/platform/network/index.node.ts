import type { Connection, Network } from './types';

let connection: Connection = 'wifi';
const listeners = new Set<(connection: Connection) => void>();

export const network: Network = {
  current: async () => connection,
  subscribe(listener) {
    listeners.add(listener);
    listener(connection);
    return () => void listeners.delete(listener);
  },
};

/** Simulates a change of the connection. For tests. */
export function simulateConnection(next: Connection) {
  connection = next;
  for (const listener of listeners) listener(next);
}
