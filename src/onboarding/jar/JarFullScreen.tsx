import { useSettings } from '@/ui/locale/SettingsContext';
import { OnboardingButton } from '../kit/OnboardingButton';
import { StepPage } from '../kit/StepPage';

// TODO: the jar.
export function JarFullScreen({ onNext }: { onNext: () => void }) {
  const { t } = useSettings().i18n;
  return (
    <StepPage
      testID="onboarding-v4-jar-full"
      title={t('onboardingV4.jar.full.title')}
      subtitle={t('onboardingV4.jar.full.subtitle')}
      footer={<OnboardingButton testID="jar-full-cta" label={t('onboardingV4.continue')} onPress={onNext} />}
    />
  );
}
