import type { HomeTutorialOutcome } from '@/room/tutorial/homeTutorial';

// TODO: the first run, to which the first visit to the room belongs.
export const homeTourFlowVersion = (): string | null => null;
export const endHomeTour = (_outcome: HomeTutorialOutcome): void => undefined;
