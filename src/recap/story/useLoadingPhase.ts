import { useEffect, useState } from 'react';

const LOADING_DELAY_MS = 400;
const LOADING_MIN_MS = 600;

/**
 * Returns what the page shows. There is no loading screen if loading is quick; once it is shown, it stays long enough
 * not to flicker.
 */
export function useLoadingPhase(loaded: boolean): 'nothing' | 'loading' | 'story' {
  const [shownAt, setShownAt] = useState<number | null>(null);
  const [isLoadingOver, setOver] = useState(loaded);
  useEffect(() => {
    if (loaded) return undefined;
    const timer = setTimeout(() => setShownAt(Date.now()), LOADING_DELAY_MS);
    return () => clearTimeout(timer);
  }, [loaded]);
  useEffect(() => {
    if (!loaded) return undefined;
    const remainingMs = shownAt === null ? 0 : LOADING_MIN_MS - (Date.now() - shownAt);
    const timer = setTimeout(() => setOver(true), Math.max(0, remainingMs));
    return () => clearTimeout(timer);
  }, [loaded, shownAt]);
  if (isLoadingOver) return 'story';
  return shownAt === null ? 'nothing' : 'loading';
}
