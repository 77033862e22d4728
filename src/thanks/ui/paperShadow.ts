/** Under a paper that is held up to be read. */
export const PAPER_SHADOW = { boxShadow: '0px 12px 28px 0px rgba(89,59,115,0.14)' };
