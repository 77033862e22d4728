import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { CustomFontText } from '@/ui/text/CustomFontText';
import { AppColors } from '@/ui/theme/AppColors';

export const ShopNoteLine = ({ text, style }: { text: string; style?: StyleProp<TextStyle> }) => (
  <CustomFontText fontFam="medium" style={[styles.line, style]}>
    {text}
  </CustomFontText>
);

const styles = StyleSheet.create({
  line: { fontSize: 12, textAlign: 'center', color: AppColors.shopInk },
});
