import type { MilestoneState } from './milestones';

/** What waits to be collected, else what is nearest. Null once all of them are the user's. */
export function nextMilestone(milestones: readonly MilestoneState[]): MilestoneState | null {
  const open = milestones.filter(({ def, status }) => status === 'in_progress' && !def.hidden);
  const nearness = ({ progress, target }: MilestoneState) => progress / target;
  return (
    milestones.find(({ status }) => status === 'claimable') ??
    open.toSorted((one, other) => nearness(other) - nearness(one))[0] ??
    milestones.find(({ status }) => status === 'in_progress') ??
    null
  );
}
