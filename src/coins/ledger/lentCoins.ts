import { clamp } from '@/app/runtime/clamp';
import type { LedgerGrant, RoomLedger } from './ledger';
import {
  COVER_PREFIX,
  REFUND_PREFIX,
  SALE_SOURCE,
  STREAK_RESTORE_PREFIX,
  STREAK_RESTORE_REFUND_PREFIX,
  STREAK_SAVE_PREFIX,
  STREAK_SAVE_REFUND_PREFIX,
} from './rowIds';

const REFUNDED = [
  [REFUND_PREFIX, ''],
  [STREAK_SAVE_REFUND_PREFIX, STREAK_SAVE_PREFIX],
  [STREAK_RESTORE_REFUND_PREFIX, STREAK_RESTORE_PREFIX],
] as const;

function refundedId({ id }: LedgerGrant): string | null {
  const [refund, paid] = REFUNDED.find(([prefix]) => id.startsWith(prefix)) ?? [];
  return refund === undefined ? null : paid + id.slice(refund.length);
}

/** What devices were lent that had spent the same coins, less what refunds have held back since. */
export const lentCoins = (ledger: RoomLedger): number => loanOf(ledger).lent;

/** Refunds that aren't there yet, less the part that was paid with lent coins and that nothing else stands for. */
export function newRefunds(ledger: RoomLedger, refunds: readonly LedgerGrant[]): LedgerGrant[] {
  const ids = new Set(ledger.grants.map(({ id }) => id));
  let { lent, standing } = loanOf(ledger);
  return refunds
    .filter(({ id }) => !ids.has(id))
    .map((refund) => {
      standing -= refund.amount;
      const heldBack = clamp(lent - standing, 0, refund.amount);
      lent -= heldBack;
      return { ...refund, amount: refund.amount - heldBack };
    });
}

function loanOf({ grants, purchases }: RoomLedger): { lent: number; standing: number } {
  const costs = new Map(purchases.map(({ id, cost }) => [id, cost]));
  let lent = 0;
  for (const grant of grants) {
    if (grant.id.startsWith(COVER_PREFIX)) lent += grant.amount;
    const paid = refundedId(grant);
    const cost = paid === null ? undefined : costs.get(paid);
    if (paid === null || cost === undefined) continue;
    if (grant.source !== SALE_SOURCE) lent -= cost - grant.amount;
    costs.delete(paid);
  }
  return { lent, standing: Array.from(costs.values()).reduce((sum, cost) => sum + cost, 0) };
}
