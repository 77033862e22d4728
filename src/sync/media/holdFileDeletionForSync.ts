/** True when the sync takes the file over and deletes it once no device needs it any more. */
// TODO: the media sync holds the file until the change has reached the other devices.
export const holdFileDeletionForSync = (_address: string, _entryId: string | null): boolean => false;
