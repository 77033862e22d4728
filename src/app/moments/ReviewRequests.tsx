import { useReviewRequests } from '@/app/moments/useReviewRequests';
import { useNotes } from '@/data/entries/NotesContext';

export function ReviewRequests() {
  // TODO: nobody is asked for a rating before the first run is complete.
  useReviewRequests({ onboardingComplete: true, noteCount: useNotes().allNotes.length });
  return null;
}
