import { withTimeout } from '../runtime/waiting/withTimeout';
import { fileNameOf } from './fileNameOf';
import { filesOnDevice } from './filesOnDevice';
import { isMediaName } from './isMediaName';
import { mediaFetcher } from './mediaFetcher';

const ROUND_TIMEOUT_MS = 60_000;

/**
 * Downloads those of the entries' files that only another device has, over any connection, before they are printed or
 * exported. Resolves to whether any have arrived.
 */
export async function fetchMissingFiles(paths: readonly string[]): Promise<boolean> {
  const missing = await withoutLocal([...new Set(paths.map(fileNameOf))].filter(isMediaName));
  let due = missing;
  let arrivedCount = due.length;
  // Gives up after a round without any new file. The user would rather have a page with gaps than none.
  while (due.length > 0 && arrivedCount > 0) {
    const download = Promise.resolve(mediaFetcher.get()?.entryOpened(due));
    await withTimeout(download, ROUND_TIMEOUT_MS, 'The download of photos').catch(() => undefined);
    const left = await withoutLocal(due);
    arrivedCount = due.length - left.length;
    due = left;
  }
  return due.length < missing.length;
}

async function withoutLocal(names: readonly string[]): Promise<string[]> {
  const local = await filesOnDevice(names);
  return names.filter((name) => !local.has(name));
}
