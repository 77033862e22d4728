import { useEffect, useState } from 'react';
import { network } from '@/platform/network';

export function useIsOffline(): boolean {
  const [isOffline, setOffline] = useState(false);
  useEffect(() => network.subscribe((connection) => setOffline(connection === 'none')), []);
  return isOffline;
}
