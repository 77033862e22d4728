import { heldReferral, myReferrals } from './heldReferral';
import { fetchMyReferrals } from './referralCalls';

/** Asks who has come with the user's code. Without an answer the last one holds. */
export async function syncReferrals(): Promise<void> {
  const { own } = await heldReferral.load();
  const found = own && (await fetchMyReferrals(own));
  if (found) await myReferrals.update(() => found);
}
