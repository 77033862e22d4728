import type { NoteGroupRow } from '@/data/db/types';
import { defaultFolderOf } from '@/data/entries/defaultFolder';
import { nextFolderOrder } from '../edit/newFolderDraft';

type Folder = Pick<NoteGroupRow, 'id' | 'group_order'>;

/** The order of each folder by its id. */
export type FolderPlaces = ReadonlyMap<number, number | null>;

/** Folders in the order of the ids, then those without one. */
export function sortedByIds<T extends Folder>(folders: readonly T[], ids: readonly number[]): T[] {
  const places = new Map(ids.map((id, at) => [id, at]));
  const placeOf = ({ id }: Folder) => places.get(id) ?? ids.length;
  return folders.toSorted((one, other) => placeOf(one) - placeOf(other));
}

/** The default folder keeps its place, and with it its mark. */
export function movableFolders<T extends Folder>(folders: readonly T[]): T[] {
  const fixed = defaultFolderOf(folders);
  return folders.filter((folder) => folder !== fixed || folder.group_order !== 0);
}

export const placesInOrder = (folders: readonly Folder[], ids: readonly number[]): FolderPlaces =>
  new Map(sortedByIds(movableFolders(folders), ids).map(({ id }, at) => [id, at + 1]));

/** The chosen folder and the default one swap places. Another one with order 0, chosen on another device, goes last. */
export function placesWithDefault(folders: readonly Folder[], chosenId: number): FolderPlaces {
  const before = defaultFolderOf(folders);
  const chosen = folders.find(({ id }) => id === chosenId);
  if (!chosen || chosen === before) return new Map();
  let free = nextFolderOrder(folders);
  const placeOf = (folder: Folder) => {
    if (folder === chosen) return 0;
    const { group_order } = folder === before ? chosen : folder;
    return group_order === 0 ? free++ : group_order;
  };
  return new Map(folders.map((folder) => [folder.id, placeOf(folder)]));
}
