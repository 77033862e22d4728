import { useSettings } from '@/ui/locale/SettingsContext';
import { OnboardingButton } from '../kit/OnboardingButton';
import { StepPage } from '../kit/StepPage';

// TODO: reveal the sticker.
export function StickerDrawResultScreen({ onNext }: { stickerId: number; onNext: () => void }) {
  const { t } = useSettings().i18n;
  return (
    <StepPage
      testID="onboarding-sticker-result"
      title={t('onboardingV4.stickerDraw.resultTitle')}
      footer={<OnboardingButton testID="reveal-end" label={t('onboardingV4.continue')} onPress={onNext} />}
    />
  );
}
