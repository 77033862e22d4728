import { useEffect, useRef } from 'react';
import { runConsentFlow } from './consentFlow';

/** At launch, determines which data the user allows to be sent. */
export function ConsentManager() {
  const hasStarted = useRef(false);
  useEffect(() => {
    if (hasStarted.current) return;
    hasStarted.current = true;
    void runConsentFlow();
  }, []);
  return null;
}
