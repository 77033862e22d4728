import { databaseSetupFailed } from '@/app/analytics/capture';
import { messageOf } from '../captureOnce';
import { noteReads } from '@/data/db/notes/readNotes';
import { withMending } from '../rescue/withMending';
import { prepareNotesConnection } from '../sharedDb';
import { repairOrphanedGroupIds } from './defaultGroup';
import { emptyLogWhenLeft } from './emptyLog';
import { setUpFile } from './setUpFile';

export async function setUpDatabase(): Promise<void> {
  await setUpFile();
  await repairOrphanedGroupIds();
}

let starting: Promise<void> | undefined;

/** Once for each run of the app; a failed set-up is tried once more, and again when it is next asked for. */
export function startDatabase(): Promise<void> {
  starting ??= openNotes().then(emptyLogWhenLeft, (error: unknown) => {
    starting = undefined;
    throw error;
  });
  return starting;
}

/** Tries the set-up twice, mends a damaged file, and opens it as it stands when that fails but it can be read. */
export async function openNotes(): Promise<void> {
  await prepareNotesConnection();
  try {
    await setUpDatabase();
  } catch (error) {
    console.warn(error);
    databaseSetupFailed(messageOf(error));
    await withMending(setUpDatabase).catch(openAsItStands);
  }
}

/** A full disk or a broken place in the file must not keep its user from what can be read. */
async function openAsItStands(error: unknown) {
  if (!(await noteReads.canReadNotesWithoutBodies())) throw error;
}
