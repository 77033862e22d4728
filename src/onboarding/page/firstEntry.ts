import { useOnboarding } from '@/app/screen/useOnboarding';
import type { NoteRow } from '@/data/db/types';
import { type EntriesState, useEntries } from '@/data/entries/entriesState';
import { readPageItems } from '@/data/items/record/placedStickers';
import type { PageItemRecord } from '@/data/items/types';
import { useSettings } from '@/ui/locale/SettingsContext';
import { newestNote } from '../kit/newestNote';

/** A diary that is still being read begins with its newest entries. */
const firstEntryOf = ({ allNotes, newestNotes, isHydrated }: EntriesState): NoteRow | null =>
  newestNote(isHydrated ? allNotes : newestNotes) ?? null;

/** The entry that the first run is about. */
export const useFirstEntryRow = (): NoteRow | null => useEntries(firstEntryOf);

/** Empty when what is stored can't be read. */
export const entryStickers = ({ image_path: stored }: Pick<NoteRow, 'image_path'>): PageItemRecord =>
  readPageItems(stored) ?? {};

/** What the first entry is known by. */
export function useFirstEntry(): { title: string; moodId: number | null } {
  const { firstNoteData } = useOnboarding();
  const { t } = useSettings().i18n;
  const entry = useFirstEntryRow();
  return {
    title: entry?.title?.trim() || t('onboardingV4.firstNote.defaultTitle'),
    moodId: firstNoteData?.sticker.id ?? entry?.mood_id ?? null,
  };
}
