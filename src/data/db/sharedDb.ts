import { type Database, openDatabase } from '@/platform/database';
import { connect, type NotesConnection } from './connection';

const FILE_NAME = 'noteDB.db';
const LONG_JOB_MS = 10_000;

let file: Database | undefined;

export const notesFile = () => (file ??= openDatabase(FILE_NAME));

const openNotesConnection = (): NotesConnection => connect(notesFile);

/** In the browser the file opens in the background: started early, it is there for the first read. */
export async function prepareNotesConnection(): Promise<void> {
  notesFile();
}

/** For reads at any time. Writes are jobs of `sharedDbQueue`. */
export const sharedDb = openNotesConnection();

const jobConnection = openNotesConnection();
let lastJob: Promise<unknown> = Promise.resolve();

/** Write jobs run one after another. A job that waits for another one never ends. */
export const sharedDbQueue = {
  add<T>(job: (context: { db: NotesConnection }) => Promise<T>, label: string): Promise<T> {
    const run = lastJob.then(() => watched(label, () => job({ db: jobConnection })));
    lastJob = run.catch(() => undefined);
    return run;
  },
};

async function watched<T>(label: string, job: () => Promise<T>): Promise<T> {
  const timer = setTimeout(() => console.warn(`[notesDB] ${label} is taking long`), LONG_JOB_MS);
  try {
    return await job();
  } finally {
    clearTimeout(timer);
  }
}

/** For tests: everything goes to this file from now on. */
export function replaceNotesFile(next: Database) {
  file = next;
}
