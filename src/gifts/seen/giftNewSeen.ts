import { createGiftMarkStore } from './createGiftMarkStore';

const seenMarks = createGiftMarkStore('gifts_new_seen:');

// For each friend, these store the latest visit whose treasure the user has seen in the book. Treasures from later
// visits are marked as new there.
export const markGiftNewSeen = seenMarks.mark;
export const useGiftNewSeen = seenMarks.useMarks;
export const devReplaceGiftNewSeen = seenMarks.devReplace;
