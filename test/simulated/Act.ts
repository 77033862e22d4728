/** Makes the random choices of a simulated user. */
export type Dice = {
  /** Returns a random item, or undefined if the list is empty. */
  pick: <T>(list: readonly T[]) => T | undefined;
  /** Returns a random whole number from 0 to `count` - 1. */
  below: (count: number) => number;
  /** Photos that the user has replaced. An old backup may refer to one that was never uploaded. */
  replaced: Set<string>;
};
/** One action of a simulated user. */
export type Act = (dice: Dice) => unknown;
