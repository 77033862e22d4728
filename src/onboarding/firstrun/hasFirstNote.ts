import { entriesState } from '@/data/entries/entriesState';
import { onboardingState } from '../onboardingState';

/** Whether an entry exists, so that no first one is asked for again. */
export function hasFirstNote(): boolean {
  const { allNotes, newestNotes } = entriesState.get();
  return allNotes.length + newestNotes.length > 0 && !onboardingState.get().devForceRestart;
}
