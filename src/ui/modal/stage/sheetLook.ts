/** The colours of one sheet with a stage; hosts choose them by theme. */
export type SheetLook = {
  /** From the sheet's top to its lower edge. */
  fill: readonly [string, string, ...string[]];
  ink: string;
  /** For second lines. */
  muted: string;
  closeFill: string;
  /** `ink` without one. */
  closeInk?: string;
  chipFill: string;
  chipInk: string;
};
