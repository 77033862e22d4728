import { entriesState } from '@/data/entries/entriesState';
import { noteKeyOf, type NoteDates } from './store/WikiStore';

export const noteDatesNow = (): NoteDates =>
  new Map(entriesState.get().allNotes.map((entry) => [noteKeyOf(entry), entry.created_at ?? '']));
