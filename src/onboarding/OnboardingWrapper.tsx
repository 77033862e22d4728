import type { ReactNode } from 'react';

// TODO: show the first run in place of the app until it is complete.
export const OnboardingWrapper = ({ children }: { children: ReactNode }) => children;
