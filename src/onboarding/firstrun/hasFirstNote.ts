import { entriesState } from '@/data/entries/entriesState';
import { onboardingState } from '../onboardingState';

/** Whoever has written an entry isn't asked for a first one again. */
export function hasFirstNote(): boolean {
  const { allNotes, newestNotes } = entriesState.get();
  return allNotes.length + newestNotes.length > 0 && !onboardingState.get().devForceRestart;
}
