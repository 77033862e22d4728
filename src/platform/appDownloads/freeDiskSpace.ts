/** The browser cache that public/files.sw.js stores the app's own files in. */
const APP_CACHE = 'app';

/**
 * Deletes the app's own cached files, which can be downloaded again, to make room for what the user writes. Resolves to
 * whether there was a cache.
 */
export const freeDiskSpace = (): Promise<boolean> => caches.delete(APP_CACHE).catch(() => false);
