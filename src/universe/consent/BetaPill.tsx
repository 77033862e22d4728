import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CustomFontText } from '@/ui/text/CustomFontText';
import { AppColors } from '@/ui/theme/AppColors';
import { type ColorTheme, useTheme } from '@/ui/theme/ThemeContext';

type Props = { label: string; theme?: ColorTheme; style?: StyleProp<ViewStyle> };

export function BetaPill({ label, theme: given, style }: Props) {
  const { colorTheme } = useTheme();
  const theme = given ?? colorTheme;
  return (
    <View style={[styles.pill, { backgroundColor: AppColors.lavender[theme] }, style]}>
      <CustomFontText
        fontFam="bold"
        maxFontSizeMultiplier={1.3}
        style={[styles.label, { color: AppColors.lavenderText[theme] }]}
      >
        {label}
      </CustomFontText>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { alignSelf: 'flex-start', borderRadius: 999, paddingHorizontal: 9, paddingVertical: 3 },
  label: { fontSize: 11 },
});
