export type Dice = {
  pick: <T>(list: readonly T[]) => T | undefined;
  below: (count: number) => number;
  /** Photos that the user has replaced; an old backup may still name one that never left its device. */
  replaced: Set<string>;
};
export type Act = (dice: Dice) => unknown;
