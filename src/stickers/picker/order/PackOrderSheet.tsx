import { useSettings } from '@/ui/locale/SettingsContext';
import { AppModal } from '@/ui/modal/AppModal';
import type { PackSet } from '../packs/usePickerPacks';
import { PackOrderPage } from './PackOrderPage';

export function PackOrderSheet(props: { set: PackSet; visible: boolean; onClose: () => void }) {
  const { t } = useSettings().i18n;
  return (
    <AppModal
      visible={props.visible}
      backdrop={false}
      onBackPress={props.onClose}
      accessibilityLabel={t('stickerSettings.title')}
      testID="pack-order-sheet"
    >
      <PackOrderPage set={props.set} onDone={props.onClose} />
    </AppModal>
  );
}
