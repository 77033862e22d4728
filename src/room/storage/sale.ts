/** What one piece would bring, and the purchase that would go back. */
export type SaleQuote = { purchaseId: string; amount: number };

export type SaleKind = 'furniture' | 'wallpaper' | 'floor' | 'window';

/** A sale that waits for the user's word. */
export type SaleRequest = SaleQuote & {
  itemId: string;
  kind: SaleKind;
  /** It stands in a room, or is the surface in use. */
  inUse: boolean;
};
