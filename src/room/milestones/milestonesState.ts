import { createStore } from '@/app/runtime/store';
import { useStore } from '@/app/runtime/useStore';
import { noteTimeKey } from '@/data/body/noteTime';
import { claimRewardSet } from '@/room/state/rewards';
import { addGrant } from '@/room/state/coins';
import { roomState } from '@/room/state/roomState';
import { factsOf, type MilestoneInput } from './facts';
import { milestoneClaim, MILESTONES, MILESTONE_STICKERS, stateOf, type MilestoneState } from './milestones';

type Counted = {
  input: MilestoneInput | null;
  /** In the order of the table; none while there is nothing to count yet, or the room is off. */
  milestones: readonly MilestoneState[];
  /** The day from which things count. */
  startDay: string | null;
};

const NOTHING: Counted = { input: null, milestones: [], startDay: null };

/** Where the user stands, counted once for all screens. */
export const milestonesState = createStore(NOTHING);

export const useMilestones = (): readonly MilestoneState[] => useStore(milestonesState).milestones;

const countsThanks = ({ def }: MilestoneState) => def.ladder === 'thanks' || def.id === 'first-thanks-note';

/** Leaves out milestones of thanks notes while these can't be written. */
export function countMilestones(input: MilestoneInput | null, hasThanks: boolean) {
  if (!input) return milestonesState.set(NOTHING);
  const facts = factsOf(input);
  const milestones = MILESTONES.map((def) => stateOf(def, facts, input.ledger)).filter(
    (state) => hasThanks || state.status === 'claimed' || !countsThanks(state),
  );
  milestonesState.set({ input, milestones, startDay: facts.startDay });
}

/** How things stood before this run of the app: what has been written since is left out. */
export function milestonesBefore(runBeganAt: number): readonly MilestoneState[] {
  const { input } = milestonesState.get();
  if (!input) return [];
  const notes = input.notes.filter(({ created_at: time }) => noteTimeKey(time) < runBeganAt);
  const facts = factsOf({ ...input, notes });
  return MILESTONES.map((def) => stateOf(def, facts, input.ledger));
}

export type ClaimedMilestone = { id: string; coins: number };

/** Pays a milestone that is reached; null when there is nothing to pay. */
export function claimMilestone(id: string, entryPoint: string): ClaimedMilestone | null {
  const { input, milestones } = milestonesState.get();
  const { ledger, isHydrated } = roomState.get();
  if (!input || !isHydrated || !milestones.some(({ def }) => def.id === id)) return null;
  // The books as they are now: a second tap finds the first one's rows.
  const claim = milestoneClaim(id, { ...input, ledger });
  if (!claim) return null;
  const grants = claim.grant ? [claim.grant] : [];
  const hasPieces = claimRewardSet(claim.rewardId, claim.itemIds, { entryPoint, grants });
  if (!hasPieces && claim.grant) addGrant(claim.grant);
  return { id, coins: claim.grant?.amount ?? 0 };
}

/** The stickers that belong to what was claimed. */
export const earnedStickers = (milestones: readonly MilestoneState[]): number[] =>
  milestones.flatMap(({ def, status }) => (status === 'claimed' && MILESTONE_STICKERS[def.id]) || []);
