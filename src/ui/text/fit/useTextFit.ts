import type { TextProps } from 'react-native';
import { NO_TEXT_FIT, type TextFit } from './textFit';

/** Phones shrink a line by themselves. */
export const useTextFit = (_enabled: boolean, _text: TextProps): TextFit => NO_TEXT_FIT;
