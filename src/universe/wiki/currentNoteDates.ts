import { entriesState } from '@/data/entries/entriesState';
import { noteKeyOf, type NoteDates } from './store/WikiStore';

export const currentNoteDates = (): NoteDates =>
  new Map(entriesState.get().allNotes.map((entry) => [noteKeyOf(entry), entry.created_at ?? '']));
