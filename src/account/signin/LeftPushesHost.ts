import { useEffect } from 'react';
import { network } from '@/platform/network';
import { endLeftPushes } from './leftPushes';

/** At the start, and whenever there is a connection again. */
export function LeftPushesHost() {
  useEffect(
    () =>
      network.subscribe((connection) => {
        if (connection !== 'none') void endLeftPushes();
      }),
    [],
  );
  return null;
}
