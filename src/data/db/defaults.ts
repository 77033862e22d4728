/** The built-in folder takes the entries whose own folder is gone. */
export const DEFAULT_GROUP_ID = 1;
/** The same one on every device. Stored and synced: never change it. */
export const DEFAULT_GROUP_UNIQUE_ID = '00000000-0000-4000-8000-000000000001';

/** How many ids one statement binds; SQLite allows 999 parameters everywhere. */
export const ID_CHUNK_SIZE = 500;
