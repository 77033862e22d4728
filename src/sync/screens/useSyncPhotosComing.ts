/** Whether photos of the first sync are still to arrive. */
// TODO: ask the media sync.
export const useSyncPhotosComing = (): boolean => false;
