import type { PageItemRecord } from '@/data/items/types';
import { useSettings } from '@/ui/locale/SettingsContext';
import { OnboardingButton } from '../kit/OnboardingButton';
import { StepPage } from '../kit/StepPage';

export type StickerPlaceProps = {
  /** In the order of the tray; null while it isn't known. */
  stickerIds: readonly number[] | null;
  onStickerPlaced: (stickerId: number) => void;
  onDone: (pageItems: PageItemRecord) => void;
  onNothingToPlace: () => void;
};

// TODO: the page with its tray of stickers.
export function StickerPlaceScreen({ onNothingToPlace }: StickerPlaceProps) {
  const { t } = useSettings().i18n;
  return (
    <StepPage
      testID="onboarding-v4-sticker-place"
      title={t('onboardingV4.recap.title')}
      subtitle={t('onboardingV4.recap.body')}
      footer={
        <OnboardingButton testID="place-cta" label={t('onboardingV4.continue')} onPress={onNothingToPlace} />
      }
    />
  );
}
