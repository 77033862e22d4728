/** The browser cache that public/files.sw.js stores the app's own files in. */
const APP_CACHE = 'app';

/**
 * Deletes the cached app to make room for what the user writes; it can be downloaded again. Resolves to whether there
 * was a cache.
 */
export const freeDiskSpace = (): Promise<boolean> => caches.delete(APP_CACHE).catch(() => false);
