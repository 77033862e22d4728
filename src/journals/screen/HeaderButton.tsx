import { Pressable, StyleSheet } from 'react-native';
import { JournalMark, type JournalMarkName } from '@/ui/marks/JournalMark';
import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';

export function HeaderButton(props: {
  testID: string;
  icon: JournalMarkName;
  label: string;
  onPress: () => void;
}) {
  const { testID, icon, label, onPress } = props;
  const { colorTheme } = useTheme();
  return (
    <Pressable
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={label}
      hitSlop={8}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <JournalMark name={icon} size={28} color={AppColors.text[colorTheme]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ button: { borderRadius: 8 }, pressed: { opacity: 0.7 } });
