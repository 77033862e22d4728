import { useSyncExternalStore } from 'react';
import type { CareMode } from '@/care/mode/useCareMode';

/** Whether the user is close to a cat, or on the way there or back. */
export const useIsClose = ({ visit }: Pick<CareMode, 'visit'>): boolean =>
  useSyncExternalStore(visit.subscribe, () => visit.get() !== null);
