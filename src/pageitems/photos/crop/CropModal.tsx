import { AppModal } from '@/ui/modal/AppModal';
import { TextToastHost } from '@/ui/toast/TextToastHost';
import { CropScreen, type CropScreenProps } from './CropScreen';

type Props = CropScreenProps & { visible: boolean };

/** Cuts a rectangle out of a photo. */
export const CropModal = ({ visible, ...screen }: Props) => (
  <AppModal visible={visible} motion="fade" backdrop={false} onBackPress={screen.onClose} testID="crop">
    {screen.uri !== '' && <CropScreen key={screen.uri} {...screen} />}
    {visible && <TextToastHost />}
  </AppModal>
);
