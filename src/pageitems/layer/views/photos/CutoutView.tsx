import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import {
  CUTOUT_CAPTION_RISE,
  cutoutArtSize,
  cutoutSize,
  type CutoutContent,
} from '@/data/items/photos/cutout';
import { CustomFontText } from '@/ui/text/CustomFontText';
import { captionTextStyle, CutoutCaptionBubble } from './CutoutCaptionBubble';
import { usePageItemFileUri } from './usePageItemFileUri';

export function CutoutView({ content: { file, caption, aspect } }: { content: CutoutContent }) {
  const uri = usePageItemFileUri(file);
  return (
    <View style={[cutoutSize(aspect), styles.item]}>
      <Image source={uri} contentFit="contain" style={[cutoutArtSize(aspect), styles.art]} />
      {caption !== '' && (
        <View pointerEvents="none" style={styles.caption}>
          <CutoutCaptionBubble>
            <CustomFontText
              fontFam="bold"
              allowFontScaling={false}
              numberOfLines={1}
              style={captionTextStyle(false)}
            >
              {caption}
            </CustomFontText>
          </CutoutCaptionBubble>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  item: { alignItems: 'center' },
  art: { marginTop: CUTOUT_CAPTION_RISE },
  caption: { position: 'absolute', top: 0, left: 4, right: 4, alignItems: 'center' },
});
