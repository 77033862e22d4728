import { FullWindowOverlay } from 'react-native-screens';
import type { OverKeyboardProps } from './types';

/** A layer above everything, the keyboard included. A back press goes to whoever listens for it. */
export const OverKeyboard = ({ children }: OverKeyboardProps) => (
  <FullWindowOverlay>{children}</FullWindowOverlay>
);
