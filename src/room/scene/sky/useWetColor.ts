import { interpolateColor, useAnimatedStyle, type SharedValue } from 'react-native-reanimated';

type ColorProperty = 'backgroundColor' | 'borderColor' | 'color';

export const useWetColor = (
  wetness: SharedValue<number>,
  dry: string,
  wet: string,
  property: ColorProperty = 'backgroundColor',
) => useAnimatedStyle(() => ({ [property]: interpolateColor(wetness.get(), [0, 1], [dry, wet]) }));
