import { Image, StyleSheet, View } from 'react-native';
import { scenesArt } from '@/ui/art/scenes.generated';
import { rtlLineHeight } from '@/ui/locale/direction';
import { CustomFontText } from '@/ui/text/CustomFontText';
import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';

/** Shown instead of the statistics if the period has no entries, or none with a sticker. */
export function StreakStickersEmpty(props: { title: string; body: string; testID: string }) {
  const { colorTheme } = useTheme();
  return (
    <View
      testID={props.testID}
      style={[
        styles.box,
        {
          backgroundColor: AppColors.streakEmptyFill[colorTheme],
          borderColor: AppColors.streakEmptyBorder[colorTheme],
        },
      ]}
    >
      <Image source={scenesArt['nollo/nollo-full-body'].source} resizeMode="contain" style={styles.cat} />
      <View style={styles.words}>
        <CustomFontText type="label" style={{ color: AppColors.streakInk[colorTheme] }}>
          {props.title}
        </CustomFontText>
        <CustomFontText
          style={[
            styles.body,
            { color: AppColors.streakLabel[colorTheme], lineHeight: rtlLineHeight(12, 17) },
          ]}
        >
          {props.body}
        </CustomFontText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', gap: 14, padding: 16, borderRadius: 24, borderWidth: 1 },
  cat: { width: 63, height: 60 },
  words: { flex: 1, gap: 2 },
  body: { fontSize: 12 },
});
