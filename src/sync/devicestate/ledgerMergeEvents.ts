type LedgerMerge = {
  refunds: readonly { amount: number }[];
  cover: { shortfall: number } | null;
};

/** Returns the events for the corrections that were made when the coin ledgers of two devices were merged. */
export const syncLedgerMergeEvents = ({ refunds, cover }: LedgerMerge) => [
  ...refunds.map(({ amount }) => ({ event: 'sync_ledger_refund', amount })),
  ...(cover ? [{ event: 'sync_ledger_cover', amount: cover.shortfall }] : []),
];
