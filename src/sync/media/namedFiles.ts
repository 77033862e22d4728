import { database } from '@/data/db/database';
import { entryFiles } from './recordFiles';

/** By the entries that are here, and their other versions. */
export async function namedFiles(): Promise<Set<string>> {
  const [notes, copies] = await Promise.all([database.getNotes(), database.getOpenConflictCopies()]);
  return new Set([...notes, ...copies].flatMap(entryFiles));
}
