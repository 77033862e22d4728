import { oncePerChange } from '@/data/entries/oncePerChange';
import type { LedgerGrant, RoomLedger } from './ledger';

const grantsById = oncePerChange(
  (grants: readonly LedgerGrant[]): ReadonlyMap<string, LedgerGrant> =>
    new Map(grants.map((grant) => [grant.id, grant])),
);

/** After years a ledger is long, and many ask it at every start. */
export const grantOf = ({ grants }: Pick<RoomLedger, 'grants'>, id: string): LedgerGrant | undefined =>
  grantsById(grants).get(id);
