/** The paper that a note is drawn on. */
export type ThanksPaperLook = {
  id: string;
  /** Several colors form a gradient from top to bottom. */
  background: string | readonly [string, string, ...string[]];
  /** The pattern or picture that is printed on the paper. */
  decor?: PaperDecor;
  textColor: string;
  dateColor: string;
};

export type PaperDecor =
  | 'berries'
  | 'berry'
  | 'gingham'
  | 'bow'
  | 'moon'
  | 'clouds'
  | 'stars'
  | 'plaid'
  | 'plaidRed'
  | 'ribbon'
  | 'holly'
  | 'sprigs'
  | 'flakes'
  | 'knit';
