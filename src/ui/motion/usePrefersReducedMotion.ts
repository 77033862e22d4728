import { useSyncExternalStore } from 'react';
import { reducedMotion } from '@/platform/accessibility';

export const usePrefersReducedMotion = (): boolean =>
  useSyncExternalStore(reducedMotion.subscribe, reducedMotion.get, reducedMotion.get);
