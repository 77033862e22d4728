import { StyleSheet, View } from 'react-native';
import { CustomFontText } from '@/ui/text/CustomFontText';

export type PreviewText = { dateLabel: string; weekday: string; title: string; body: string };

/** The entry's own text, as it will look on the photo. */
export const PreviewWords = ({ preview, color }: { preview: PreviewText; color: string }) => (
  <View style={styles.words} pointerEvents="none">
    <View style={styles.day}>
      <CustomFontText type="label" style={{ color }}>
        {preview.dateLabel}
      </CustomFontText>
      <CustomFontText type="body" fontFam="medium" style={{ color }}>
        {preview.weekday}
      </CustomFontText>
    </View>
    {preview.title !== '' && (
      <CustomFontText type="screenTitle" numberOfLines={2} style={{ color }}>
        {preview.title}
      </CustomFontText>
    )}
    {preview.body !== '' && (
      <CustomFontText type="diary" numberOfLines={8} style={{ color }}>
        {preview.body}
      </CustomFontText>
    )}
  </View>
);

const styles = StyleSheet.create({
  words: { gap: 8, paddingHorizontal: 24 },
  day: { flexDirection: 'row', gap: 8 },
});
