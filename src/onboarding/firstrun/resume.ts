import { moveOn, stepAfter } from './advance';
import {
  createFirstRunState,
  firstRunExpired,
  type FirstRunState,
  type SurveyAnswers,
} from './firstRunState';
import { FIRST_RUN_STEPS as S, type FirstRunStep, isPhase1Step } from './steps';

/** At launch only: what the app is by now. */
type App = { now: number; hasRoom: boolean };

/** Whether the step belongs to those over the room that somebody may still be waiting for. */
export const isOverRoom = (step: FirstRunStep): boolean => step !== S.HOME && !isPhase1Step(step);

/** The stored state, mended where the app was closed between a step and what follows; else the very same one. */
export function resumeFirstRun(
  state: FirstRunState,
  { hasFirstNote, app }: { hasFirstNote: boolean; app?: App },
): FirstRunState {
  const { step, stepList, outcome } = state;
  if (hasFirstNote && stepList.indexOf(step) <= stepList.indexOf(S.FIRST_NOTE))
    return {
      ...state,
      step: stepAfter(S.FIRST_NOTE, stepList),
      outcome: { ...outcome, firstNoteSaved: true },
    };
  if (step === S.STICKER_DRAW && outcome.drawStickerId !== null) return moveOn(state);
  if (!app || !isOverRoom(step)) return state;
  if (firstRunExpired(state, app.now))
    return { ...state, step: S.HOME, stepList: stepList.includes(S.HOME) ? stepList : [...stepList, S.HOME] };
  if (app.hasRoom && step === S.NOTIF_PROMPT && outcome.reminderAnswered !== null) return moveOn(state);
  return state;
}

export function openFirstRun(start: {
  checkpoint: FirstRunState | null;
  hasFirstNote: boolean;
  startedAt: number;
  answers?: SurveyAnswers;
  stepList?: readonly FirstRunStep[];
}): { state: FirstRunState; resumed: boolean } {
  const { checkpoint, hasFirstNote, ...fresh } = start;
  return checkpoint
    ? { state: resumeFirstRun(checkpoint, { hasFirstNote }), resumed: true }
    : { state: createFirstRunState({ ...fresh, hasFirstNote }), resumed: hasFirstNote };
}
