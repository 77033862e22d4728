export type Dice = { pick: <T>(list: readonly T[]) => T | undefined; below: (count: number) => number };
export type Act = (dice: Dice) => unknown;
