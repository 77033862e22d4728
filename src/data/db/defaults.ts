/** The built-in folder takes the entries whose own folder is gone. */
export const DEFAULT_GROUP_ID = 1;

/** How many ids one statement binds; SQLite allows 999 parameters everywhere. */
export const ID_CHUNK_SIZE = 500;
