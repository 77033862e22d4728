import type { Navigation } from '@/app/navigation/routes';
import { openNote } from '@/app/screen/entry/openNote';
import type { NoteRow } from '@/data/db/types';

/**
 * Opens the entry of a treasure. A book that lies over an open entry makes way first: that editor shows the entry, or
 * has it already. So it does in wide windows, where an entry stands beside the journals.
 */
export function openTreasureBookEntry(navigation: Navigation, note: NoteRow, isWide: boolean): void {
  const root = navigation.getParent();
  const { routes = [] } = root?.getState() ?? {};
  const book = routes.findIndex(({ name }) => name === 'TreasureBook');
  const isOverEditor = book === routes.length - 1 && routes[book - 1]?.name === 'Editor';
  if (isOverEditor || isWide) root?.goBack();
  openNote(navigation, { note });
}
