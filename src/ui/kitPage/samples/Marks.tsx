import { StyleSheet, View } from 'react-native';
import {
  CheckMark,
  CloseMark,
  DismissMark,
  FourPointSparkle,
  GlowDot,
  KeyholeLockMark,
  LockMark,
  RefreshMark,
  TrashMark,
  Twinkle,
} from '@/ui/marks/marks';
import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';

export function Marks() {
  const { colorTheme } = useTheme();
  const color = AppColors.text[colorTheme];
  return (
    <View style={styles.row}>
      {[14, 32].map((size) => (
        <View key={size} style={styles.row}>
          <CloseMark size={size} color={color} />
          <DismissMark size={size} color={color} />
          <RefreshMark size={size} color={color} />
          <CheckMark size={size} color={color} />
          <LockMark size={size} color={color} />
          <KeyholeLockMark size={size} color={color} keyholeColor={AppColors.background[colorTheme]} />
          <FourPointSparkle size={size} color={AppColors.streakSparkle[colorTheme]} />
        </View>
      ))}
      <TrashMark />
      <View style={styles.night}>
        <GlowDot size={32} />
        <FourPointSparkle size={24} />
        <Twinkle size={32} />
        <Twinkle size={14} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  night: { flexDirection: 'row', padding: 12, borderRadius: 12, backgroundColor: AppColors.darkModeGrey },
});
