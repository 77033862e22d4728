import type { VillageGiftDouble } from '@/coins/ledger/villageRows';
import { logVillageGiftDoubles } from './giftDoubles';
import { villageGifts } from './giftsRecord';

/** Told of gifts that two devices gave or opened before they met. Never rejects. */
export async function onVillageGiftLedgerMerge(doubles: VillageGiftDouble[]): Promise<void> {
  const { accounts } = await villageGifts.load();
  const pending = new Set(Object.values(accounts).flatMap((account) => account.pending.map(({ id }) => id)));
  // A present that is still on its way may be refused, and was then given once.
  const isOpen = ({ kind, giftIds }: VillageGiftDouble) =>
    kind === 'given_twice' && giftIds.some((id) => pending.has(id));
  await logVillageGiftDoubles(doubles.filter((double) => !isOpen(double)));
}
