import type { StyleProp, TextStyle } from 'react-native';

type Scaling = { allowFontScaling?: boolean; maxFontSizeMultiplier?: number | null };

/** By how much the user wants texts larger; phones do that by themselves. */
export const textScale = (_scaling: Scaling): number => 1;

export const scaleText = (style: StyleProp<TextStyle>, _scaling: Scaling): StyleProp<TextStyle> => style;
