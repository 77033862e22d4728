import type { Connection, Network } from './types';

/** A browser can't tell which connection it has: as good as wifi. */
const current = (): Connection => (navigator.onLine ? 'wifi' : 'none');

export const network: Network = {
  current: async () => current(),
  subscribe(listener) {
    const tell = () => listener(current());
    window.addEventListener('online', tell);
    window.addEventListener('offline', tell);
    tell();
    return () => {
      window.removeEventListener('online', tell);
      window.removeEventListener('offline', tell);
    };
  },
};
