import { createStore } from '@/app/runtime/store';
import { readFirstRunCheckpoint, writeFirstRunCheckpoint } from './firstrun/firstRunCheckpoint';
import type { FirstRunState, SurveyAnswers } from './firstrun/firstRunState';
import type { StickerRecord } from '@/stickers/catalog/records';
import { type FlowVersion, flowVersionOf } from './flowVersions';
import { onboardingSettings } from './onboardingSettings';

/** What was written on the first page. */
export type FirstNoteData = { text: string; sticker: StickerRecord; createdAt: string };

export type OnboardingState = {
  /** Nothing of the first run is shown before. */
  isOnboardingKnown: boolean;
  isOnboardingComplete: boolean;
  /** Null while none is chosen. */
  flowVersion: FlowVersion | null;
  isFlowVersionKnown: boolean;
  firstRunCheckpoint: FirstRunState | null;
  /** In this run of the app, until somebody has acted on it. */
  justCompletedOnboarding: boolean;
  skipAccountConnect: boolean;
  surveyAnswers: SurveyAnswers;
  /** Known only in the run of the app in which it was written. */
  firstNoteData: FirstNoteData | null;
};

/** How far somebody has come who meets the app for the first time. Imports no screens: every window asks it. */
export const onboardingState = createStore<OnboardingState>({
  isOnboardingKnown: false,
  isOnboardingComplete: false,
  flowVersion: null,
  isFlowVersionKnown: false,
  firstRunCheckpoint: null,
  justCompletedOnboarding: false,
  skipAccountConnect: false,
  surveyAnswers: {},
  firstNoteData: null,
});

const show = (change: Partial<OnboardingState>) => onboardingState.set((now) => ({ ...now, ...change }));

/** Read once, at launch. */
export async function readOnboarding(): Promise<void> {
  const [isFirstOpen, surveyAnswers, stored, skipAccount, firstRunCheckpoint] = await Promise.all([
    onboardingSettings.getIsFirstTimeAppOpenAsync(),
    onboardingSettings.getOnboardingV3AnswersAsync(),
    onboardingSettings.getOnboardingFlowVersionAsync(),
    onboardingSettings.getOnboardingSkipAccountConnectAsync(),
    readFirstRunCheckpoint(),
  ]);
  show({
    isOnboardingKnown: true,
    isOnboardingComplete: !isFirstOpen,
    surveyAnswers,
    flowVersion: flowVersionOf(stored, isFirstOpen),
    isFlowVersionKnown: true,
    skipAccountConnect: skipAccount ?? false,
    firstRunCheckpoint,
  });
}

/** Calls the updater at once, and only while a first run is held. */
export function updateFirstRunCheckpoint(update: (state: FirstRunState) => FirstRunState): void {
  const { firstRunCheckpoint: held } = onboardingState.get();
  if (!held) return;
  const next = update(held);
  if (next !== held) holdFirstRun(next);
}

export function holdFirstRun(state: FirstRunState): void {
  show({ firstRunCheckpoint: state });
  void writeFirstRunCheckpoint(state);
}
