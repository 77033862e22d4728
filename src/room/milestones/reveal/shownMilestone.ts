import { createStore } from '@/app/runtime/store';
import type { ClaimedMilestone } from '../milestonesState';

/** What is being celebrated over the screens. */
export const shownMilestone = createStore<ClaimedMilestone | null>(null);

/** For what the user has collected by hand. */
export const revealMilestone = (claimed: ClaimedMilestone): void => shownMilestone.set(claimed);
