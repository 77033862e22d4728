import { useStore } from '@/app/runtime/useStore';
import { type FirstRunState, firstRunInProgress } from './firstrun/firstRunState';
import { onboardingState, type OnboardingState } from './onboardingState';

export function useOnboarding(): OnboardingState & { firstRunInProgress: boolean } {
  const state = useStore(onboardingState);
  return { ...state, firstRunInProgress: isUnderWay(state.firstRunCheckpoint) };
}

const isUnderWay = (state: FirstRunState | null) => firstRunInProgress(state, Date.now());
