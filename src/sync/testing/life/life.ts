/** Imported anew, it is the app on another device, or after a restart. */
export { database } from '@/data/db/database';
export * as aboutMeWorld from '@/aboutme/world/changeWorld';
export { readWorld } from '@/aboutme/world/readWorld';
export { replaceNotesFile } from '@/data/db/sharedDb';
export { claimStarterSet } from '@/room/state/rewards';
export { heldLedger, roomLook } from '@/room/state/room';
export { createRoom } from '@/room/state/rooms';
export { roomState } from '@/room/state/roomState';
export * from './acts';
export * from './belongings';
export * from './startLife';
export { openLetter } from '@/moods/mail/heldMail';
export { heldMail } from '@/moods/mail/heldMail';
export { stickerCatalog } from '@/stickers/catalog/catalogState';
export { drawBatch } from '@/stickers/owned/draws';
export { awardSticker, updateUnlockedStickersBatch } from '@/stickers/owned/grants';
export { drawPendingPack } from '@/stickers/owned/pendingPack';
export { changeBook, stickerBook } from '@/stickers/store/stickerBook';
