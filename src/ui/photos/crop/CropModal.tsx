import { useSettings } from '@/ui/locale/SettingsContext';
import { AppModal } from '@/ui/modal/AppModal';
import { CropScreen, type CropScreenProps } from './CropScreen';

type Props = CropScreenProps & { visible: boolean };

/** Lets the user crop a photo. */
export function CropModal({ visible, ...screen }: Props) {
  const { t } = useSettings().i18n;
  return (
    <AppModal
      visible={visible}
      motion="fade"
      backdrop={false}
      onBackPress={screen.onClose}
      accessibilityLabel={t('journalPhotos.crop')}
      testID="crop"
    >
      {screen.uri !== '' && <CropScreen key={screen.uri} {...screen} />}
    </AppModal>
  );
}
