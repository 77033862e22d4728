import { isRecord, isText, parseJson } from '@/data/store/json';
import { StorageKeys } from '@/data/store/StorageKeys';
import { keyValue } from '@/platform/keyValue';
import { sharedDb } from '../sharedDb';

/** The statement of each table, as a file with entries had them. */
export type Schema = Record<string, string>;

/** A file that has lost its first page no longer tells the order of its columns, which isn't the same in all. */
export async function keepSchema(): Promise<void> {
  const tables = await sharedDb.getAllAsync<{ name: string; sql: string }>(
    `SELECT name, sql FROM sqlite_master
       WHERE type = 'table' AND EXISTS (SELECT 1 FROM note WHERE deleted_at IS NULL)`,
  );
  if (tables.length === 0) return;
  const schema = JSON.stringify(Object.fromEntries(tables.map(({ name, sql }) => [name, sql])));
  if (schema !== (await keyValue.get(StorageKeys.NOTES_SCHEMA)))
    await keyValue.set(StorageKeys.NOTES_SCHEMA, schema);
}

/** Empty when this device has had no entries yet. */
export async function keptSchema(): Promise<Schema> {
  const schema = parseJson((await keyValue.get(StorageKeys.NOTES_SCHEMA).catch(() => null)) ?? '');
  if (!isRecord(schema)) return {};
  return Object.fromEntries(
    Object.entries(schema).flatMap(([name, sql]) =>
      isText(sql) && sql.startsWith('CREATE TABLE') ? [[name, sql]] : [],
    ),
  );
}
