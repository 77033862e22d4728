import { DEFAULT_GROUP_ID } from '@/data/db/builtInFolder';
import type { NoteGroupRow, NoteRow } from '@/data/db/types';

type Ordered = Pick<NoteGroupRow, 'group_order'>;

const orderOf = ({ group_order }: Ordered) => group_order ?? 0;

/** Where new entries go: the folder with order 0, or the first one. */
export const defaultFolderOf = <Folder extends Ordered>(folders: readonly Folder[]): Folder | undefined =>
  folders.find(({ group_order }) => group_order === 0) ??
  folders.toSorted((one, other) => orderOf(one) - orderOf(other))[0];

/** Finds the folder of an entry. One without a folder of its own stands in the built-in one, while that is there. */
export function folderFinder<Folder extends Pick<NoteGroupRow, 'id' | 'group_order'>>(
  folders: readonly Folder[],
) {
  const known = new Map(folders.map((folder) => [folder.id, folder]));
  const fallback = known.get(DEFAULT_GROUP_ID) ?? defaultFolderOf(folders);
  return ({ group_id }: Pick<NoteRow, 'group_id'>): Folder | undefined =>
    (group_id === null ? undefined : known.get(group_id)) ?? fallback;
}
