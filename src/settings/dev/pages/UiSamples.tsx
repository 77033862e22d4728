import { StyleSheet, View } from 'react-native';
import { SAMPLES } from '@/ui/kitPage/samples';
import { CustomFontText } from '@/ui/text/CustomFontText';
import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';

/** Samples of the UI components, in the app's current language and theme. */
export default function UiSamples() {
  const { colorTheme } = useTheme();
  return SAMPLES.map(({ title, Content }) => (
    <View key={title} style={styles.sample}>
      <CustomFontText type="sectionTitle" role="heading" style={{ color: AppColors.text[colorTheme] }}>
        {title}
      </CustomFontText>
      <Content />
    </View>
  ));
}

const styles = StyleSheet.create({ sample: { gap: 12 } });
