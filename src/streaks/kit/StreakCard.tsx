import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';

/** The card around each section of the streak's page. */
export function StreakCard(props: { children?: ReactNode; style?: StyleProp<ViewStyle>; testID?: string }) {
  const { colorTheme } = useTheme();
  const isDark = colorTheme === 'dark';
  return (
    <View
      testID={props.testID}
      style={[
        styles.card,
        {
          backgroundColor: AppColors.streakCard[colorTheme],
          borderColor: isDark ? AppColors.noteListBorder.dark : 'transparent',
        },
        !isDark && styles.shadow,
        props.style,
      ]}
    >
      {props.children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignSelf: 'stretch', borderRadius: 24, borderWidth: 1, padding: 15 },
  shadow: { boxShadow: '0px 6px 9px 0px rgba(69,38,97,0.07)' },
});
