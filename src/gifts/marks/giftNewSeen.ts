import { createGiftMarkStore } from './createGiftMarkStore';

const seenMarks = createGiftMarkStore('gifts_new_seen:');

// The last visit of each friend whose treasure the user has seen. Later treasures are shown as new in the book.
export const markGiftNewSeen = seenMarks.mark;
export const useGiftNewSeen = seenMarks.useMarks;
export const devReplaceGiftNewSeen = seenMarks.devReplace;
