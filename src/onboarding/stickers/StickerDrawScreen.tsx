import { awardSticker } from '@/stickers/owned/grants';
import { useSettings } from '@/ui/locale/SettingsContext';
import { OnboardingButton } from '../kit/OnboardingButton';
import { StepPage } from '../kit/StepPage';

export type StickerDrawProps = {
  stickerId: number;
  /** Records the draw before the sticker is given. */
  onDrawn: (stickerId: number) => Promise<void>;
  onNext: () => void;
};

// TODO: the magician, and the paw that shows where to tap.
export function StickerDrawScreen({ stickerId, onDrawn, onNext }: StickerDrawProps) {
  const { t } = useSettings().i18n;
  const draw = async () => {
    await onDrawn(stickerId);
    await awardSticker(stickerId, { drawType: 'standard' });
    onNext();
  };
  return (
    <StepPage
      testID="onboarding-sticker-draw"
      title={t('onboardingV4.stickerDraw.title')}
      subtitle={t('onboardingV4.stickerDraw.subtitle')}
      footer={
        <OnboardingButton
          testID="draw-cta"
          label={t('onboardingV4.stickerDraw.cta')}
          onPress={() => void draw()}
        />
      }
    />
  );
}
