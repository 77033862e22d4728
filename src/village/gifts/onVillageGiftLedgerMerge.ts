import type { VillageGiftDouble } from '@/coins/ledger/villageRows';

/** Told of gifts that two devices gave or opened before they met. Never rejects. */
// TODO: log those that no outbox still holds, as soon as gifts go to the village.
export const onVillageGiftLedgerMerge = async (_doubles: VillageGiftDouble[]): Promise<void> => undefined;
