/** The built-in folder takes the entries whose own folder is gone. */
export const DEFAULT_GROUP_ID = 1;
/** The same one on every device. Stored and synced: never change it. */
export const DEFAULT_GROUP_UNIQUE_ID = '00000000-0000-4000-8000-000000000001';
