const HOME_TUTORIAL_STEPS = [
  'WELCOME',
  'STARTER_SET',
  'FURNISH',
  'PLACE_LAMP',
  'FIRST_HOME_PHOTO',
  'DONE',
] as const;
export type HomeTutorialStep = (typeof HOME_TUTORIAL_STEPS)[number];
export type LampSpot = { x: number; y: number };
export type HomeTutorialOutcome = 'skipped' | 'set_up' | 'completed';

export type HomeTutorialState = {
  step: HomeTutorialStep;
  /** Where the user wants the lamp. Null for its default place. */
  lampSpot: LampSpot | null;
  lampMethod: 'default' | 'set_up_for_me' | 'drag' | 'place_here' | null;
  /** Whether the user has dragged the lamp. */
  moved: boolean;
  outcome: HomeTutorialOutcome | null;
  /** The step at which the user finished or left the tutorial. */
  exitStep: HomeTutorialStep | null;
};

/** What the two buttons of a card can do. */
export type HomeTutorialChoice = 'NEXT' | 'MAYBE_LATER' | 'SET_UP_FOR_ME' | 'PLACE_HERE';
export type HomeTutorialEvent =
  | { type: HomeTutorialChoice | 'FURNISHED' | 'LOVE_IT' }
  | { type: 'LAMP_DROPPED' | 'LAMP_HINTED'; spot: LampSpot };

export const createHomeTutorialState = (): HomeTutorialState => ({
  step: 'WELCOME',
  lampSpot: null,
  lampMethod: null,
  moved: false,
  outcome: null,
  exitStep: null,
});

/** Returns the next state, or the same one if the event doesn't belong to the current step. */
export function advanceHomeTutorial(
  state: HomeTutorialState,
  event: HomeTutorialEvent,
  fallbackLampSpot: LampSpot | null,
): HomeTutorialState {
  const { step } = state;
  const setUpForMe = (): HomeTutorialState => ({
    ...state,
    step: 'FIRST_HOME_PHOTO',
    lampSpot: fallbackLampSpot,
    lampMethod: 'set_up_for_me',
    outcome: 'set_up',
    exitStep: step,
  });
  switch (`${step} ${event.type}`) {
    case 'WELCOME NEXT':
      return { ...state, step: 'STARTER_SET' };
    case 'WELCOME MAYBE_LATER':
      return {
        ...state,
        step: 'DONE',
        lampSpot: fallbackLampSpot,
        lampMethod: 'default',
        outcome: 'skipped',
        exitStep: step,
      };
    case 'STARTER_SET NEXT':
      return { ...state, step: 'FURNISH' };
    case 'STARTER_SET SET_UP_FOR_ME':
    case 'PLACE_LAMP SET_UP_FOR_ME':
      return setUpForMe();
    case 'FURNISH FURNISHED':
      return { ...state, step: 'PLACE_LAMP', lampSpot: fallbackLampSpot, moved: false };
    case 'PLACE_LAMP PLACE_HERE':
      return {
        ...state,
        step: 'FIRST_HOME_PHOTO',
        lampSpot: state.lampSpot ?? fallbackLampSpot,
        lampMethod: state.moved ? 'drag' : 'place_here',
        outcome: 'completed',
        exitStep: step,
      };
    case 'FIRST_HOME_PHOTO LOVE_IT':
      return { ...state, step: 'DONE' };
  }
  if (step === 'PLACE_LAMP' && 'spot' in event)
    return { ...state, lampSpot: event.spot, moved: state.moved || event.type === 'LAMP_DROPPED' };
  return state;
}

/**
 * Whether the user receives the first furniture with this change. This happens exactly once, whichever way they take
 * through the tutorial.
 */
export const isStarterSetSave = (previous: HomeTutorialState, next: HomeTutorialState): boolean =>
  previous.step !== next.step &&
  (next.step === 'FIRST_HOME_PHOTO' || (next.step === 'DONE' && previous.step !== 'FIRST_HOME_PHOTO'));
