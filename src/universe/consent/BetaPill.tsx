import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CustomFontText } from '@/ui/text/CustomFontText';
import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';

export function BetaPill({ label, style }: { label: string; style?: StyleProp<ViewStyle> }) {
  const { colorTheme } = useTheme();
  return (
    <View style={[styles.pill, { backgroundColor: AppColors.lavender[colorTheme] }, style]}>
      <CustomFontText
        fontFam="bold"
        maxFontSizeMultiplier={1.3}
        style={[styles.label, { color: AppColors.lavenderText[colorTheme] }]}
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
