import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { CheckMark, FourPointSparkle } from '@/ui/marks/marks';
import { CustomFontText } from '@/ui/text/CustomFontText';
import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';

const SPARKLES = [
  { size: 14, place: { top: -4, left: -10 } },
  { size: 11, place: { top: 14, right: -12 } },
  { size: 10, place: { bottom: 26, left: -14 } },
  { size: 16, place: { bottom: 4, right: -8 } },
];

/** A new sticker with a label below it. */
export function RevealStickerCard({ source, tag }: { source: ImageSourcePropType; tag: string }) {
  const { colorTheme } = useTheme();
  return (
    <View style={styles.card}>
      <View style={[styles.tile, { backgroundColor: AppColors.settingsCard[colorTheme] }]}>
        <Image source={source} resizeMode="contain" aria-hidden style={styles.sticker} />
      </View>
      <View style={styles.tag}>
        <CustomFontText fontFam="bold" numberOfLines={1} style={styles.tagText}>
          {tag}
        </CustomFontText>
      </View>
      {SPARKLES.map(({ size, place }) => (
        <View key={size} aria-hidden style={[styles.sparkle, place]}>
          <FourPointSparkle size={size} color="#FFC94D" />
        </View>
      ))}
    </View>
  );
}

export function RevealCheckPill({ label }: { label: string }) {
  const { colorTheme } = useTheme();
  return (
    <View style={[styles.pill, { backgroundColor: AppColors.settingsCard[colorTheme] }]}>
      <View aria-hidden style={styles.disc}>
        <CheckMark size={12} color={AppColors.white} />
      </View>
      <CustomFontText fontFam="bold" style={[styles.pillText, { color: AppColors.text[colorTheme] }]}>
        {label}
      </CustomFontText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', marginBottom: 4 },
  tile: { width: 112, height: 112, borderRadius: 26, alignItems: 'center', justifyContent: 'center' },
  sticker: { width: 88, height: 88 },
  tag: {
    marginTop: -12,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: AppColors.darkPurple,
  },
  tagText: { fontSize: 11, color: AppColors.white },
  sparkle: { position: 'absolute' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 6,
    paddingStart: 8,
    paddingEnd: 14,
    borderRadius: 18,
  },
  disc: {
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#22C55E',
  },
  pillText: { fontSize: 14 },
});
