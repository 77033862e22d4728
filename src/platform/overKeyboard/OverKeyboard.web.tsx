import { Modal } from 'react-native';
import type { OverKeyboardProps } from './types';

/** A layer above everything, which takes the Escape key. */
export const OverKeyboard = ({ children, onBack }: OverKeyboardProps) => (
  <Modal visible transparent onRequestClose={onBack}>
    {children}
  </Modal>
);
