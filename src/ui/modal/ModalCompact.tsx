import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppModal } from './AppModal';

/** For modals that one toggle shows and hides. */
export const ModalCompact = (props: {
  isModalVisible: boolean;
  toggleModal: () => void;
  renderContent: () => ReactNode;
}) => (
  <AppModal
    visible={props.isModalVisible}
    onBackdropPress={props.toggleModal}
    onBackPress={props.toggleModal}
  >
    <View>{props.renderContent()}</View>
  </AppModal>
);
