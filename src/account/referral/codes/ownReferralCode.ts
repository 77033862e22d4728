import { getDeviceHash } from './deviceHash';
import { heldReferral } from '../heldReferral';
import { createReferralCode } from '../referralCalls';
import type { OwnReferralCode } from '../referralRecord';

let asking: Promise<OwnReferralCode | null> | undefined;

/** The user's own code, made when it is first needed. Null when it can't be had now. */
export function ensureOwnReferralCode(): Promise<OwnReferralCode | null> {
  asking ??= findOrCreate()
    .catch(() => null)
    .finally(() => (asking = undefined));
  return asking;
}

async function findOrCreate(): Promise<OwnReferralCode | null> {
  const { own } = await heldReferral.load();
  if (own) return own;
  const deviceHash = await getDeviceHash();
  const created = deviceHash && (await createReferralCode(deviceHash));
  if (!created) return null;
  // Another device's code may have come meanwhile.
  const record = await heldReferral.update((current) => ({ ...current, own: current.own ?? created }));
  return record.own;
}
