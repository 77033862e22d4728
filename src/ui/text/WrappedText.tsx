import type { ComponentProps } from 'react';
import { FitText } from './fit/FitText';

type Props = Omit<ComponentProps<typeof FitText>, 'numberOfLines'>;

/** Text of several lines that only shrinks if a word doesn't fit its line. */
export const WrappedText = (props: Props) => <FitText {...props} numberOfLines={9} />;
