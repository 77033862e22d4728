import { useSyncExternalStore } from 'react';
import type { CareMode } from '@/care/mode/useCareMode';

/** Whether the user sees a cat up close. Also true during the transitions at the beginning and the end. */
export const useIsInCareMode = ({ visit }: Pick<CareMode, 'visit'>): boolean =>
  useSyncExternalStore(visit.subscribe, () => visit.get() !== null);
