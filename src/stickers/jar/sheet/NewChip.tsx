import { StyleSheet, View } from 'react-native';
import { CustomFontText } from '@/ui/text/CustomFontText';
import { AppColors } from '@/ui/theme/AppColors';

export const NewChip = ({ label, testID }: { label: string; testID: string }) => (
  <View testID={testID} style={styles.chip}>
    <CustomFontText fontFam="bold" style={styles.text}>
      {label}
    </CustomFontText>
  </View>
);

const styles = StyleSheet.create({
  chip: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 10, backgroundColor: AppColors.darkPurple },
  text: { fontSize: 10, lineHeight: 14, color: AppColors.white },
});
