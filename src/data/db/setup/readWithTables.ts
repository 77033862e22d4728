import { captureOnce, messageOf } from '../captureOnce';
import { SYNCED_TABLES } from '../schema';
import { sharedDb } from '../sharedDb';
import { marksFor } from '../sql';
import { createSchema } from './createSchema';

const TABLES = Object.keys(SYNCED_TABLES);

/** Makes sure that the tables that screens read exist. */
async function validateDatabase(): Promise<true> {
  try {
    const found = await sharedDb.getAllAsync(
      `SELECT name FROM sqlite_master WHERE type = 'table' AND name IN (${marksFor(TABLES)})`,
      TABLES,
    );
    if (found.length < TABLES.length) {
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
