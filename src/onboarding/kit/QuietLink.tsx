import { Pressable, StyleSheet } from 'react-native';
import { CustomFontText } from '@/ui/text/CustomFontText';
import { AppColors } from '@/ui/theme/AppColors';

/** The other answer, below the filled button. */
export const QuietLink = (props: { label: string; onPress: () => void; testID?: string }) => (
  <Pressable
    role="button"
    testID={props.testID}
    onPress={props.onPress}
    style={({ pressed }) => [styles.link, pressed && styles.pressed]}
  >
    <CustomFontText type="label" style={styles.words}>
      {props.label}
    </CustomFontText>
  </Pressable>
);

const styles = StyleSheet.create({
  link: { minHeight: 44, alignSelf: 'center', justifyContent: 'center', paddingHorizontal: 24 },
  pressed: { opacity: 0.6 },
  words: { color: AppColors.accentText.light },
});
