/** The built-in folder is the same one on every device. Stored and synced: never change it. */
export const DEFAULT_GROUP_UNIQUE_ID = '00000000-0000-4000-8000-000000000001';
