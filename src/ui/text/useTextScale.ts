import { useWindowDimensions } from 'react-native';
import { textScale } from './scaleText';

/** By how much the user wants texts larger, on phones and in browsers. */
export const useTextScale = (): number => Math.max(useWindowDimensions().fontScale, textScale({}));
