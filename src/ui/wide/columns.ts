/** How wide pages become that look like a phone's or a book's. */
export const RECAP_STORY_WIDTH = 430;
export const TREASURE_BOOK_WIDTH = 430;
