import type { ComponentProps } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { tokensArt } from '@/ui/art/tokens.generated';
import { CustomFontText } from '@/ui/text/CustomFontText';
import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';

type Props = ComponentProps<typeof CustomFontText> & { flameSize: number };

/** A card's title beside a small flame. */
export function FlameHeading({ flameSize, style, ...title }: Props) {
  const { colorTheme } = useTheme();
  return (
    <View style={styles.head}>
      <Image
        source={tokensArt['streak/flame-dot'].source}
        resizeMode="contain"
        aria-hidden
        style={{ width: flameSize, height: flameSize }}
      />
      <CustomFontText
        {...title}
        accessibilityRole="header"
        style={[styles.title, { color: AppColors.streakInk[colorTheme] }, style]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  title: { flexShrink: 1, textAlign: 'center' },
});
