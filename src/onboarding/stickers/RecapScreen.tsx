import { useOnboardingFlowVariant } from '../flowVariant';
import { OnboardingButton } from '../kit/OnboardingButton';
import { StepPage } from '../kit/StepPage';

// TODO: show the entry below the sticker that came with it.
export function RecapScreen({ onNext }: { onNext: () => void }) {
  const { t } = useOnboardingFlowVariant();
  return (
    <StepPage
      testID="onboarding-recap"
      title={t('recap.title')}
      subtitle={t('recap.body')}
      footer={<OnboardingButton testID="recap-cta" label={t('continue')} onPress={onNext} />}
    />
  );
}
