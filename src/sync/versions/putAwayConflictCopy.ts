import { database } from '@/data/db/database';

/** The copy stays stored, and can be brought back. False when it was put away already. */
export const putAwayConflictCopy = database.dismissConflictCopy;
export const bringBackConflictCopy = database.undismissConflictCopy;
