import { databaseSetupFailed } from '@/app/analytics/capture';
import { messageOf } from '../captureOnce';
import { isDamagedFile } from '../notes/salvagedNotes';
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

/** Tries the set-up twice, and opens a damaged file as it stands. */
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

/** A broken place somewhere in the file must not keep its user from all that can be read. */
async function openAsItStands(error: unknown) {
  if (!isDamagedFile(error)) throw error;
  await sharedDb.getFirstAsync('SELECT id FROM note LIMIT 1');
}
