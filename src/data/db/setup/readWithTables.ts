import { captureOnce, messageOf } from '../captureOnce';
import { sharedDb } from '../sharedDb';
import { createSchema } from './createSchema';

/** Makes sure that the tables of entries and folders exist. */
async function validateDatabase(): Promise<true> {
  try {
    const found = await sharedDb.getAllAsync(
      `SELECT name FROM sqlite_master WHERE type = 'table' AND name IN ('note', 'note_group')`,
    );
    if (found.length < 2) {
      console.log('Database tables missing, recreating...');
      await createSchema();
    }
    return true;
  } catch (error) {
    console.error('Database validation error:', error);
    captureOnce(error, { tags: { component: 'DatabaseValidation', function: 'validateDatabase' } });
    throw error;
  }
}

/** Reads once more when a table was missing, as before set-up on a fresh file. */
export async function readWithTables<T>(read: () => Promise<T>): Promise<T> {
  try {
    return await read();
  } catch (error) {
    if (!messageOf(error).includes('no such table')) throw error;
    await validateDatabase();
    return read();
  }
}
