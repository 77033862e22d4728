import { createTurns } from '@/app/runtime/waiting/createTurns';

/** One backup or restore at a time: of two at once, one would seem to come from another device. */
export const inBackupTurn = createTurns();
