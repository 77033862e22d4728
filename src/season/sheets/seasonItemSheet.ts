/** What opens for a piece of the season. */
export type SeasonItemSheetChoice =
  | { open: 'sheet'; face: 'owned' | 'buy' | 'short'; shortBy: number }
  | { open: 'starterPack' };

type Facts = { owned: boolean; gift: boolean; price: number; balance: number };

/** What the user has is no present any more. */
export function seasonItemSheetOf({ owned, gift, price, balance }: Facts): SeasonItemSheetChoice {
  if (owned) return { open: 'sheet', face: 'owned', shortBy: 0 };
  if (gift) return { open: 'starterPack' };
  return price > balance
    ? { open: 'sheet', face: 'short', shortBy: price - balance }
    : { open: 'sheet', face: 'buy', shortBy: 0 };
}
