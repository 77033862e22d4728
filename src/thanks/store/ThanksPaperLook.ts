/** The paper that a note is drawn on. */
export type ThanksPaperLook = {
  id: string;
  /** Several colours run from top to bottom. */
  background: string | readonly [string, string, ...string[]];
  /** What is printed on it. */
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
