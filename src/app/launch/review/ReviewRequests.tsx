import { useReviewRequests } from './useReviewRequests';
import { useEntries } from '@/data/entries/entriesState';

export function ReviewRequests() {
  // TODO: nobody is asked for a rating before the first run is complete.
  useReviewRequests({ onboardingComplete: true, noteCount: useEntries((diary) => diary.allNotes.length) });
  return null;
}
