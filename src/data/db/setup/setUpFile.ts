import { sharedDb } from '../sharedDb';
import { createSchema } from './createSchema';
import { setupGroupsAsync } from './defaultGroup';

export const turnPragmaForeignKeyOn = () => sharedDb.execAsync('PRAGMA foreign_keys = ON');

/** All that the file itself needs, whatever it holds. */
export async function setUpFile(): Promise<void> {
  await turnPragmaForeignKeyOn();
  await createSchema();
  await setupGroupsAsync();
}
