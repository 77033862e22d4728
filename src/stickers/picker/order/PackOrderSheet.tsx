import { AppModal } from '@/ui/modal/AppModal';
import type { PackSet } from '../packs/usePickerPacks';
import { PackOrderPage } from './PackOrderPage';

export const PackOrderSheet = (props: { set: PackSet; visible: boolean; onClose: () => void }) => (
  <AppModal visible={props.visible} backdrop={false} onBackPress={props.onClose} testID="pack-order-sheet">
    <PackOrderPage set={props.set} onDone={props.onClose} />
  </AppModal>
);
