import type { HomeTutorialOutcome } from '@/room/tutorial/homeTutorial';
import { advance } from './firstrun/advance';
import { isOverRoom } from './firstrun/resume';
import { onboardingState, updateFirstRunCheckpoint } from './onboardingState';

/** Whose words the first visit to the room uses; null for one without a first run. */
export function homeTourFlowVersion(): string | null {
  const { flowVersion, firstRunCheckpoint } = onboardingState.get();
  return firstRunCheckpoint && isOverRoom(firstRunCheckpoint.step) ? flowVersion : null;
}

/** The first run goes on from there, if there is one. */
export const endHomeTour = (outcome: HomeTutorialOutcome | 'none'): void =>
  updateFirstRunCheckpoint((state) => advance(state, { type: 'TOUR_ENDED', outcome }));
