import { Text, type TextProps } from 'react-native';
import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';
import { useAppFont } from './fonts/appFont';
import { uiFontStyle, type FontKey } from './fonts/fontFamilies';
import { scaleText } from './scaleText';
import { startAlign } from './textDirection';

const PARTS = /(<b>.*?<\/b>|<purple>.*?<\/purple>)/;
const TAGGED = /^<(b|purple)>(.*)<\/\1>$/;

/** A text in which `<b>` and `<purple>` mark parts. */
export function CustomFontTextWithBoldParts({
  fontFam = 'regular',
  style,
  ignorePurpleTag = false,
  purpleColor,
  children,
  ...props
}: Omit<TextProps, 'children' | 'ref'> & {
  fontFam?: FontKey;
  /** Purple parts keep the colour of the text. */
  ignorePurpleTag?: boolean;
  purpleColor?: string;
  children: string;
}) {
  const appFont = useAppFont();
  const { colorTheme } = useTheme();
  const purple = ignorePurpleTag ? null : { color: purpleColor ?? AppColors.accentText[colorTheme] };

  const pieces = children.split(PARTS).map((piece, i) => {
    const [, tag, text] = TAGGED.exec(piece) ?? [];
    if (tag === 'b')
      return (
        <Text key={i} style={scaleText([uiFontStyle('bold', appFont), style], props)}>
          {text}
        </Text>
      );
    if (tag === 'purple')
      return (
        <Text key={i} style={scaleText([style, purple], props)}>
          {text}
        </Text>
      );
    return piece && <Text key={i}>{piece}</Text>;
  });
  return (
    <Text {...props} style={scaleText([uiFontStyle(fontFam, appFont), style, startAlign(style)], props)}>
      {pieces}
    </Text>
  );
}
