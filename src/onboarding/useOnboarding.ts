type Onboarding = {
  /** In this run of the app. */
  justCompletedOnboarding: boolean;
  firstRunInProgress: boolean;
};

const NONE: Onboarding = { justCompletedOnboarding: false, firstRunInProgress: false };

// TODO: how far the first run has got.
export const useOnboarding = (): Onboarding => NONE;
