import { CustomFontText, type CustomFontTextProps } from './CustomFontText';

type Props = Omit<CustomFontTextProps, 'numberOfLines' | 'adjustsFontSizeToFit' | 'fitOnWeb'>;

/** A line that shrinks before it is cut. */
export const OneLineText = (props: Props) => (
  <CustomFontText {...props} numberOfLines={1} adjustsFontSizeToFit fitOnWeb />
);
