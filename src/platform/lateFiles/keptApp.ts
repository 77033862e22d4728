/** What the browser keeps of the app itself, by public/files.sw.js. */
const APP = 'app';

/** Leaves the room that it takes to what the user writes: the app can be fetched again. Says whether there was any. */
export const leaveRoom = (): Promise<boolean> => caches.delete(APP).catch(() => false);
