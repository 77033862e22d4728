import { useEffect, useEffectEvent } from 'react';

/** Lets the cat play from the moment the toy is there. */
export function useToyRun(run: () => Promise<void>): void {
  const start = useEffectEvent(run);
  useEffect(() => void start(), []);
}
