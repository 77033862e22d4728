import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

type Scaling = { allowFontScaling?: boolean; maxFontSizeMultiplier?: number | null };

/** What the browser gives a text without a size, unless the user has asked for another one. */
const USUAL_SIZE = 16;

const wanted = parseFloat(getComputedStyle(document.documentElement).fontSize) / USUAL_SIZE || 1;

/** Of a text whose style names no size. */
const USUAL_TEXT_SIZE = 14;

/** By how much the user wants texts larger, within the text's own limit. */
export function textScale({ allowFontScaling = true, maxFontSizeMultiplier }: Scaling): number {
  if (!allowFontScaling) return 1;
  return maxFontSizeMultiplier ? Math.min(wanted, maxFontSizeMultiplier) : wanted;
}

export function scaleText(style: StyleProp<TextStyle>, scaling: Scaling): StyleProp<TextStyle> {
  const scale = textScale(scaling);
  if (scale === 1) return style;
  const { fontSize = USUAL_TEXT_SIZE, lineHeight, ...rest } = StyleSheet.flatten(style) ?? {};
  return {
    ...rest,
    fontSize: fontSize * scale,
    ...(lineHeight !== undefined && { lineHeight: lineHeight * scale }),
  };
}
