import type { NoteGroupRow } from '@/data/db/types';
import { entries } from '@/data/entries/entries';
import type { I18n } from '@/ui/locale/i18n';
import { showTextToast } from '@/ui/toast/showTextToast';
import type { FolderPlaces } from './folderPlaces';

/** Stores the folders' order. Never rejects, but shows an error message if storing fails. */
export async function storeFolderOrder(
  placesOf: (folders: readonly NoteGroupRow[]) => FolderPlaces,
  { t }: I18n,
): Promise<void> {
  try {
    await entries.placeNoteGroups(placesOf);
  } catch (error) {
    console.error('The folders could not be put into other places', error);
    showTextToast(t('editNotebook.saveFailed'), { position: 'top' });
  }
}
