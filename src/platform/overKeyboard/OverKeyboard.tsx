import { Modal } from 'react-native';
import type { OverKeyboardProps } from './types';

/** A layer above everything, which takes the Escape key and the back press. */
export const OverKeyboard = ({ children, onBack }: OverKeyboardProps) => (
  <Modal visible transparent statusBarTranslucent navigationBarTranslucent onRequestClose={onBack}>
    {children}
  </Modal>
);
