/** One small thing to be thankful for. */
export type ThanksNote = {
  uniqueId: string;
  text: string;
  /** The `DayKey` on which it was kept. */
  localDate: string;
  /** Picks its paper. */
  colorSeed: number;
  /** The papers that there were to pick from. */
  paletteVersion: number;
  /** Its plain paper. */
  colorToken: string;
  createdAt: string;
  updatedAt: string;
  deletedAt: string | null;
};
