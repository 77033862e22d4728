import { capture } from '@/app/analytics/capture';
import { createQueue } from '@/app/runtime/waiting/createQueue';
import { entriesState } from '@/data/entries/entriesState';
import { install } from '@/platform/install';
import { getDeviceHash } from './deviceHash';
import { heldReferral, installCode } from '../heldReferral';
import { normalizeCode, parseInstallReferrer } from './inviteCodes';
import { qualifyReferral, redeemReferralCode, type Refusal } from '../referralCalls';
import { type ReferralRecord, type ReferralRedemption, withRevealed } from '../referralRecord';
import { readAccountStart } from '@/account/start/accountStart';
import { FRIEND_WELCOME_GRANT_ID, REFERRAL_REWARDS, typedCodeDaysLeft } from '../rewards/referralRewards';

/** One at a time: of two codes one counts, and the server is told once that the user writes. */
const queue = createQueue();

/** For who was led to the store by a friend's link. What the server hasn't answered is asked again next time. */
export const redeemInstallCode = (): Promise<void> =>
  queue(async () => {
    const { redemption } = await heldReferral.load();
    if (redemption || !heldReferral.snapshot().loaded) return;
    const code = await openInstallCode();
    const deviceHash = code && (await getDeviceHash());
    if (!deviceHash) return;
    const source = 'install_referrer';
    const answer = await redeemReferralCode({ code, deviceHash, source });
    if (answer.status === 'unreachable') return;
    capture('referral_redeemed', { method: source, outcome: answer.status });
    if (answer.status === 'ok')
      await keepRedemption({
        code,
        redemptionToken: answer.redemptionToken,
        deviceHash,
        source,
        status: 'pending',
      });
    if (heldReferral.isStored()) await installCode.set({ code, settled: true });
  });

/** Null when there is none, or when the server has answered it. */
async function openInstallCode(): Promise<string | null> {
  const known = await installCode.read();
  if (known) return known.settled ? null : known.code;
  const code = parseInstallReferrer(await install.referrer());
  await installCode.set({ code, settled: code === null });
  return code;
}

export type TypedRedeemResult =
  | { kind: 'refused'; reason: Refusal }
  | { kind: 'too_late' }
  | { kind: 'network' }
  | { kind: 'pending'; hasEntry: boolean }
  | { kind: 'gift'; coins: number };

export const redeemTypedCode = (text: string): Promise<TypedRedeemResult> =>
  queue(async (): Promise<TypedRedeemResult> => {
    const code = normalizeCode(text);
    if (!code) return { kind: 'refused', reason: 'invalid' };
    const source = 'typed';
    if (typedCodeDaysLeft(await readAccountStart(), Date.now()) === 0) {
      capture('referral_redeemed', { method: source, outcome: 'too_late' });
      return { kind: 'too_late' };
    }
    if ((await heldReferral.load()).redemption) return { kind: 'refused', reason: 'already_redeemed' };
    const deviceHash = await getDeviceHash();
    if (!deviceHash) return { kind: 'network' };
    const answer = await redeemReferralCode({ code, deviceHash, source });
    if (answer.status === 'unreachable') return { kind: 'network' };
    capture('referral_redeemed', { method: source, outcome: answer.status });
    if (answer.status !== 'ok') return { kind: 'refused', reason: answer.status };

    const { redemptionToken } = answer;
    const redemption = { code, redemptionToken, deviceHash, source, status: 'pending' } as const;
    const kept = await keepRedemption(redemption);
    // Another device of the user was faster.
    if (kept.redemption?.redemptionToken !== redemptionToken)
      return { kind: 'refused', reason: 'already_redeemed' };
    if (!hasWritten()) return { kind: 'pending', hasEntry: false };
    // The gift is shown where the code was typed, and nowhere else.
    const outcome = await qualify(redemption, (record) => withRevealed(record, [FRIEND_WELCOME_GRANT_ID]));
    if (outcome === 'pending') return { kind: 'pending', hasEntry: true };
    return outcome === 'qualified'
      ? { kind: 'gift', coins: REFERRAL_REWARDS.friendCoins }
      : { kind: 'refused', reason: 'invalid' };
    // Where the record can't be read, the server gives the same answer another time.
  }).catch(() => ({ kind: 'network' }));

const keepRedemption = (redemption: ReferralRedemption) =>
  heldReferral.update((record) => ({ ...record, redemption: record.redemption ?? redemption }));

const hasWritten = (): boolean => {
  const { isHydrated, allNotes } = entriesState.get();
  return isHydrated && allNotes.length > 0;
};

/** A friend's code counts from the first entry on. */
export const qualifyRedemption = (): Promise<void> =>
  queue(async () => {
    const { redemption } = await heldReferral.load();
    if (redemption?.status === 'pending' && hasWritten()) await qualify(redemption);
  });

async function qualify(
  redemption: ReferralRedemption,
  also = (record: ReferralRecord) => record,
): Promise<ReferralRedemption['status']> {
  // The server gives no second token for a code that has counted: the device must have kept this one.
  await heldReferral.update((record) => record);
  if (!heldReferral.isStored()) return 'pending';
  const answer = await qualifyReferral(redemption);
  if (answer.status === 'unreachable') return 'pending';
  const status: ReferralRedemption['status'] = answer.status === 'ok' ? 'qualified' : 'rejected';
  await heldReferral.update((record) => {
    if (record.redemption?.redemptionToken !== redemption.redemptionToken) return record;
    const next = { ...record, redemption: { ...record.redemption, status } };
    return status === 'qualified' ? also(next) : next;
  });
  if (status === 'qualified') capture('referral_qualified', { method: redemption.source });
  return status;
}
