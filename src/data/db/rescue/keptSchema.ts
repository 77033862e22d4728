import { canonicalJson } from '@/data/store/canonicalJson';
import { isRecord, isText } from '@/data/store/json';
import { StorageKeys } from '@/data/store/StorageKeys';
import { storedJson } from '@/data/store/storedValue';
import { sharedDb } from '../sharedDb';

/** The statement of each table, as a file with entries had them. */
export type Schema = Record<string, string>;

const stored = storedJson(StorageKeys.NOTES_SCHEMA, readSchema);

/** A file that has lost its first page no longer tells the order of its columns, which isn't the same in all. */
export async function keepSchema(): Promise<void> {
  const tables = await sharedDb.getAllAsync<{ name: string; sql: string }>(
    `SELECT name, sql FROM sqlite_master
       WHERE type = 'table' AND EXISTS (SELECT 1 FROM note WHERE deleted_at IS NULL)`,
  );
  if (tables.length === 0) return;
  const schema = Object.fromEntries(tables.map(({ name, sql }) => [name, sql]));
  if (canonicalJson(schema) !== canonicalJson(await stored.get())) await stored.set(schema);
}

/** Empty when this device has had no entries yet. */
export const keptSchema = (): Promise<Schema> => stored.get();

function readSchema(schema: unknown): Schema {
  if (!isRecord(schema)) return {};
  return Object.fromEntries(
    Object.entries(schema).flatMap(([name, sql]) =>
      isText(sql) && sql.startsWith('CREATE TABLE') ? [[name, sql]] : [],
    ),
  );
}
