/** Imported anew, it is the app on another device, or after a restart. */
export { database } from '@/data/db/database';
export { replaceNotesFile } from '@/data/db/sharedDb';
export { claimStarterSet } from '@/room/state/rewards';
export { heldLedger, roomLook } from '@/room/state/room';
export { createRoom } from '@/room/state/rooms';
export { roomState } from '@/room/state/roomState';
export * from './acts';
export * from './belongings';
export * from './startLife';
