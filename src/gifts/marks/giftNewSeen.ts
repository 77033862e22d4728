import { createGiftMarkStore } from './createGiftMarkStore';

const seen = createGiftMarkStore('gifts_new_seen:');

// How far the user has looked at each friend's finds: what came later is new in the book.
export const markGiftNewSeen = seen.mark;
export const useGiftNewSeen = seen.useMarks;
export const devReplaceGiftNewSeen = seen.devReplace;
