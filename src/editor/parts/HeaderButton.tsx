import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { keepFieldFocus } from '@/ui/keyboard/keepFieldFocus';

type Props = {
  label: string;
  onPress: () => void;
  disabled?: boolean;
  testID?: string;
  /** Whether the text keeps the focus when the button is pressed, so that the user can continue writing. */
  isWritingTool?: boolean;
  children: ReactNode;
};

export const HeaderButton = ({
  label,
  onPress,
  disabled = false,
  testID,
  isWritingTool = false,
  children,
}: Props) => (
  <Pressable
    role="button"
    aria-label={label}
    aria-disabled={disabled}
    disabled={disabled}
    testID={testID}
    onPress={onPress}
    {...(isWritingTool && keepFieldFocus)}
    style={({ pressed }) => [styles.button, pressed && styles.pressed, disabled && styles.disabled]}
  >
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  button: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.7 },
  disabled: { opacity: 0.3 },
});
