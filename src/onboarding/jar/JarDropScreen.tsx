import { useSettings } from '@/ui/locale/SettingsContext';
import { OnboardingButton } from '../kit/OnboardingButton';
import { StepPage } from '../kit/StepPage';

// TODO: the jar.
export function JarDropScreen({ onNext }: { onNext: () => void }) {
  const { t } = useSettings().i18n;
  return (
    <StepPage
      testID="onboarding-v4-jar-drop"
      title={t('onboardingV4.jar.drop.title')}
      subtitle={t('onboardingV4.jar.drop.subtitle')}
      footer={<OnboardingButton testID="jar-drop-cta" label={t('onboardingV4.continue')} onPress={onNext} />}
    />
  );
}
