import { useEffect, useEffectEvent } from 'react';

/** Starts the game once the toy is mounted. */
export function useStartGame(run: () => Promise<void>): void {
  const start = useEffectEvent(run);
  useEffect(() => void start(), []);
}
