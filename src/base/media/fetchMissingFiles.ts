import { withTimeout } from '../runtime/waiting/withTimeout';
import { fileNameOf } from './fileNameOf';
import { filesOnDevice } from './filesOnDevice';
import { isMediaName } from './isMediaName';
import { mediaFetcher } from './mediaFetcher';

/** Few enough to arrive in time even over a slow connection. */
const FILES_PER_BATCH = 3;
const BATCH_TIMEOUT_MS = 60_000;

/**
 * Downloads those of the entries' files that only another device has, over any connection, before they are printed or
 * exported. Resolves to whether any have arrived.
 */
export async function fetchMissingFiles(paths: readonly string[]): Promise<boolean> {
  const missing = await withoutLocal([...new Set(paths.map(fileNameOf))].filter(isMediaName));
  let due = missing;
  while (due.length > 0) {
    try {
      const download = mediaFetcher.get()?.entryOpened(due.slice(0, FILES_PER_BATCH));
      await withTimeout(Promise.resolve(download), BATCH_TIMEOUT_MS, 'The download of photos');
      due = due.slice(FILES_PER_BATCH);
    } catch {
      const left = await withoutLocal(due);
      // The connection hangs. The user would rather have a page with gaps than none.
      if (left.length === due.length) break;
      due = left;
    }
  }
  return missing.length > 0 && (await filesOnDevice(missing)).size > 0;
}

async function withoutLocal(names: readonly string[]): Promise<string[]> {
  const local = await filesOnDevice(names);
  return names.filter((name) => !local.has(name));
}
