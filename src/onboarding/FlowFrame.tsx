import { Fragment, useState, type ReactNode } from 'react';
import { useMilestoneMomentHold } from '@/app/screen/moments/momentHolds';
import { SecondPressCover } from '@/ui/motion/SecondPressCover';
import { ThemeContext } from '@/ui/theme/ThemeContext';
import { FocusedStatusBar } from '@/ui/views/FocusedStatusBar';
import type { FirstRunStep } from './firstrun/steps';
import { StepGuard } from './kit/guardedStep';
import { type OnboardingVariant, OnboardingFlowVariantProvider } from './flowVariant';

const BY_DAY = { colorTheme: 'light', toggleTheme: () => undefined } as const;

/** What each screen of the first run stands on, anew for each step. Nothing else comes up meanwhile. */
export function FlowFrame(props: {
  variant: OnboardingVariant;
  step: FirstRunStep;
  onError: (step: FirstRunStep, error: unknown) => void;
  children: ReactNode;
}) {
  const { step, onError } = props;
  useMilestoneMomentHold(true);
  const [first] = useState(step);
  return (
    <ThemeContext value={BY_DAY}>
      <OnboardingFlowVariantProvider variant={props.variant}>
        <FocusedStatusBar style="dark" />
        <Fragment key={step}>
          <StepGuard step={step} onError={onError}>
            {props.children}
          </StepGuard>
          {step !== first && <SecondPressCover />}
        </Fragment>
      </OnboardingFlowVariantProvider>
    </ThemeContext>
  );
}
