import type { NoteGroupRow } from '@/data/db/types';

type Ordered = Pick<NoteGroupRow, 'group_order'>;

const orderOf = ({ group_order }: Ordered) => group_order ?? 0;

/** Where new entries go: the folder with order 0, or the first one. */
export const defaultFolderOf = <Folder extends Ordered>(folders: readonly Folder[]): Folder | undefined =>
  folders.find(({ group_order }) => group_order === 0) ??
  folders.toSorted((one, other) => orderOf(one) - orderOf(other))[0];
