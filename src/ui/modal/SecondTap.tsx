import { StyleSheet, View } from 'react-native';
import { keepFieldFocus } from '@/ui/keyboard/keepFieldFocus';
import { useStands } from '@/ui/motion/useStands';

/** Catches it, on top of all that the first tap has just opened: it would close that, or choose something there. */
export function SecondTap() {
  const stands = useStands();
  return !stands && <View style={StyleSheet.absoluteFill} {...keepFieldFocus} />;
}
