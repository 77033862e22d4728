import type { MilestoneTrack } from '@/room/catalogue/types';
import type { MilestoneState } from '../milestones';

export const SHELF_TRACK_ORDER: readonly MilestoneTrack[] = ['days', 'firsts', 'practice', 'hidden'];

export type ShelfFilter = 'all' | MilestoneTrack;
export type BadgeStatus = 'earned' | 'claimable' | 'in_progress' | 'locked' | 'hidden';
export type StampLook = 'colour' | 'gray' | 'silhouette';

type States = readonly MilestoneState[];

/** Returns the filters that have at least one milestone. */
export const shelfFilters = (states: States): ShelfFilter[] => [
  'all',
  ...SHELF_TRACK_ORDER.filter((track) => states.some(({ def }) => def.track === track)),
];

export const shelfBadges = (states: States, filter: ShelfFilter): States =>
  filter === 'all' ? states : states.filter(({ def }) => def.track === filter);

/** Returns the status that each badge shows. In a series, all milestones after the next one are locked. */
export function badgeFaces(states: States): ReadonlyMap<string, BadgeStatus> {
  const startedLadders = new Set<string>();
  const statusOf = ({ def: { ladder, hidden }, status }: MilestoneState): BadgeStatus => {
    if (status === 'claimed') return 'earned';
    if (status === 'claimable') return 'claimable';
    if (hidden) return 'hidden';
    if (!ladder || startedLadders.has(ladder)) return 'locked';
    startedLadders.add(ladder);
    return 'in_progress';
  };
  return new Map(states.map((state) => [state.def.id, statusOf(state)]));
}

/** Returns how the stamp of a milestone is drawn. */
export function stampLook(status: BadgeStatus): StampLook {
  if (status === 'earned' || status === 'claimable') return 'colour';
  return status === 'in_progress' ? 'gray' : 'silhouette';
}

export const shelfCount = (states: States) => ({
  earned: states.filter(({ status }) => status === 'claimed').length,
  total: states.length,
});
