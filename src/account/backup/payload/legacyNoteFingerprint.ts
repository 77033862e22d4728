const UNTITLED = 'Untitled';

/** Returns a text by which an entry is recognized if it has different ids in a backup and on this device. */
export const legacyNoteFingerprint = ({
  created_at,
  title,
}: {
  created_at: string | null;
  title: string | null;
}): string => `${created_at ?? ''}\u241F${title || UNTITLED}`;
