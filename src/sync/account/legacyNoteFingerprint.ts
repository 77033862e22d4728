const UNTITLED = 'Untitled';

/** Returns a text that is the same for an entry in a backup and on this device, even if their ids differ. */
export const legacyNoteFingerprint = ({
  created_at,
  title,
}: {
  created_at: string | null;
  title: string | null;
}): string => `${created_at ?? ''}\u241F${title || UNTITLED}`;
