import { databaseSetupFailed } from '@/app/analytics/capture';
import { messageOf } from '../captureOnce';
import { noteReads } from '@/data/db/notes/readNotes';
import { prepareNotesConnection, sharedDb } from '../sharedDb';
import { createSchema } from './createSchema';
import { repairOrphanedGroupIds, setupGroupsAsync } from './defaultGroup';

export const turnPragmaForeignKeyOn = () => sharedDb.execAsync('PRAGMA foreign_keys = ON');

export async function setUpDatabase(): Promise<void> {
  await turnPragmaForeignKeyOn();
  await createSchema();
  await setupGroupsAsync();
  await repairOrphanedGroupIds();
}

let starting: Promise<void> | undefined;

/** Once for each run of the app; a failed set-up is tried once more, and again when it is next asked for. */
export function startDatabase(): Promise<void> {
  starting ??= openNotes().catch((error: unknown) => {
    starting = undefined;
    throw error;
  });
  return starting;
}

/** Tries the set-up twice, and opens the file as it stands when it can be read. */
export async function openNotes(): Promise<void> {
  await prepareNotesConnection();
  try {
    await setUpDatabase();
  } catch (error) {
    console.warn(error);
    databaseSetupFailed(messageOf(error));
    await setUpDatabase().catch(openAsItStands);
  }
}

/** A full disk or a broken place in the file must not keep its user from what can be read. */
async function openAsItStands(error: unknown) {
  if (!(await noteReads.canReadNotesWithoutBodies())) throw error;
}
