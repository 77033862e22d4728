import { DatabaseSync } from 'node:sqlite';
import { expect, it } from 'vitest';
import { inTransaction } from './inTransaction.ts';

it('says that the disk is full, and writes again once there is room', () => {
  const database = new DatabaseSync(':memory:');
  database.exec('CREATE TABLE photo (bytes BLOB)');
  const write = () =>
    inTransaction(database, () => database.exec('INSERT INTO photo VALUES (zeroblob(1e5))'));
  database.exec('PRAGMA max_page_count = 3');
  expect(write).toThrow('disk is full');
  database.exec('PRAGMA max_page_count = 100');
  write();
  expect(database.prepare('SELECT count(*) AS photos FROM photo').get()).toEqual({ photos: 1 });
});
