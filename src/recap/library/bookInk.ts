/** Books look the same by day and by night. */
export const BOOK_INK = {
  cover: '#FFFFFF',
  year: '#796C83',
  title: '#3B3340',
  count: '#5F586D',
  window: '#EDE9FF',
};

/** Bound at the side where reading begins. */
export const COVER_CORNERS = {
  borderStartStartRadius: 4,
  borderEndStartRadius: 4,
  borderStartEndRadius: 12,
  borderEndEndRadius: 12,
};
