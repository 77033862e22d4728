import { useOnboardingFlowVariant } from '../flowVariant';
import { OnboardingButton } from '../kit/OnboardingButton';
import { StepPage } from '../kit/StepPage';

export type StickerGiftProps = {
  onNext: (awarded: boolean) => void;
  /** Records the gift before it is given; null when the user has that sticker already. */
  onDrawn?: (stickerId: number | null) => Promise<void>;
  giftStickerId?: number;
  /** What an earlier run has recorded. */
  recordedGift?: { stickerId: number | null };
};

// TODO: give the sticker, and show it on its card.
export function StickerGiftScreen({ onNext, onDrawn, recordedGift }: StickerGiftProps) {
  const { t } = useOnboardingFlowVariant();
  const goOn = async () => {
    if (!recordedGift) await onDrawn?.(null);
    onNext(false);
  };
  return (
    <StepPage
      testID="onboarding-sticker-gift"
      title={t('recap.title')}
      subtitle={t('recap.body')}
      footer={<OnboardingButton testID="gift-cta" label={t('continue')} onPress={() => void goOn()} />}
    />
  );
}
