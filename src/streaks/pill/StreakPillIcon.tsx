import { Image, View, type ImageStyle, type StyleProp } from 'react-native';
import { tokensArt } from '@/ui/art/tokens.generated';
import { CustomFontText } from '@/ui/text/CustomFontText';

const PAUSE_SIGN = '\u23F8\uFE0F';

export const StreakPillIcon = (props: { paused: boolean; style?: StyleProp<ImageStyle>; size?: number }) => {
  const { paused, style, size = 24 } = props;
  return paused ? (
    <View
      aria-hidden
      testID="streak-pill-paused"
      style={{ width: size, height: size, alignItems: 'center', justifyContent: 'center' }}
    >
      <CustomFontText allowFontScaling={false} style={{ fontSize: 0.75 * size, lineHeight: size }}>
        {PAUSE_SIGN}
      </CustomFontText>
    </View>
  ) : (
    <Image source={tokensArt.streak.source} resizeMode="contain" style={style} />
  );
};
