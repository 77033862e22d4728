import { Platform, StyleSheet, type TextProps, type TextStyle } from 'react-native';
import { isRTL } from '@/ui/locale/direction';

/** On iPhones, text without an alignment may follow the phone's language instead of the interface. */
export const iosLtrTextAlign = (style: TextProps['style']): TextStyle | null =>
  Platform.OS === 'ios' && !isRTL() && !StyleSheet.flatten(style)?.textAlign ? { textAlign: 'left' } : null;
