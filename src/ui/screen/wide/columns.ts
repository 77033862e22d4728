/** The maximum widths of pages that resemble a phone or a book. */
export const RECAP_STORY_WIDTH = 430;
export const TREASURE_BOOK_WIDTH = 430;
