/** The shadow of a paper that is open for reading. */
export const PAPER_SHADOW = { boxShadow: '0px 12px 28px 0px rgba(89,59,115,0.14)' };
