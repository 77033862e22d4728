import { useSyncExternalStore } from 'react';
import type { CareMode } from '@/care/mode/useCareMode';

/** Whether the user sees a cat up close, including the way there and back. */
export const useIsInCareMode = ({ visit }: Pick<CareMode, 'visit'>): boolean =>
  useSyncExternalStore(visit.subscribe, () => visit.get() !== null);
