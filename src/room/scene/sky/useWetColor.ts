import { interpolateColor, useAnimatedStyle, type SharedValue } from 'react-native-reanimated';

type ColorProperty = 'backgroundColor' | 'borderColor' | 'color';

/** Returns a style whose color changes from `dry` to `wet` as rain or snow begins. */
export const useWetColor = (
  wetness: SharedValue<number>,
  dry: string,
  wet: string,
  property: ColorProperty = 'backgroundColor',
) => useAnimatedStyle(() => ({ [property]: interpolateColor(wetness.get(), [0, 1], [dry, wet]) }));
