const UNTITLED = 'Untitled';

/** Tells an entry from others where the two sides gave it different ids. */
export const legacyNoteFingerprint = ({
  created_at,
  title,
}: {
  created_at: string | null;
  title: string | null;
}): string => `${created_at ?? ''}\u241F${title || UNTITLED}`;
