import { useEffect } from 'react';
import { network } from '@/platform/network';
import { endSignedOutSessions } from './endSignedOutSessions';
import { removeSignedOutPushToken } from './signedOutPushToken';

/** Completes earlier sign-outs on the server: when the app starts, and whenever the connection is back. */
export function FinishSignOutHost() {
  useEffect(
    () =>
      network.subscribe((connection) => {
        if (connection === 'none') return;
        void removeSignedOutPushToken();
        void endSignedOutSessions();
      }),
    [],
  );
  return null;
}
