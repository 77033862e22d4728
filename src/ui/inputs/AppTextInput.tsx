import { Platform, TextInput, type TextInputProps } from 'react-native';
import { scaleText } from '@/ui/text/scaleText';
import { startAlign } from '@/ui/text/textDirection';

/** Browsers keep a text field of several lines at one height unless told otherwise. */
const growing = { maxWidth: '100%', fieldSizing: 'content' } as const;

/** Every field in which the user writes freely. */
export const AppTextInput = ({ style, ...props }: TextInputProps) => (
  <TextInput
    {...props}
    style={scaleText([Platform.OS === 'web' && props.multiline && growing, style, startAlign(style)], props)}
  />
);
