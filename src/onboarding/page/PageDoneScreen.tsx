import { useSettings } from '@/ui/locale/SettingsContext';
import { OnboardingButton } from '../kit/OnboardingButton';
import { StepPage } from '../kit/StepPage';

// TODO: the decorated page with its stamp.
export function PageDoneScreen({ onNext }: { onNext: () => void }) {
  const { t } = useSettings().i18n;
  return (
    <StepPage
      testID="onboarding-v4-page-done"
      title={t('onboardingV4.pageDone.title')}
      footer={<OnboardingButton testID="page-done-cta" label={t('onboardingV4.continue')} onPress={onNext} />}
    />
  );
}
