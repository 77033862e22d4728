import type { ViewStyle } from 'react-native';
import { direction } from '@/platform/direction';

const RTL_LOCALES = ['ar'];

/** Line height of Arabic text per font size: the script reaches further above and below the line than Latin. */
export const ARABIC_LINE_HEIGHT_FACTOR = 1.7;

/** Whether the interface runs right to left; fixed while the app runs. */
export const isRTL = (): boolean => direction.isRTL();

export const isRTLLocale = (locale: string | null | undefined): boolean =>
  RTL_LOCALES.includes(locale?.split('-')[0] ?? '');

/** The line height of a text: `fallback` belongs to the font size when the interface runs left to right. */
export const rtlLineHeight = <Fallback extends number | undefined>(fontSize: number, fallback: Fallback) =>
  isRTL() ? Math.ceil(fontSize * ARABIC_LINE_HEIGHT_FACTOR) : fallback;

/** Mirrors pictures that point somewhere, such as chevrons and arrows, when the interface runs right to left. */
export const rtlMirror = (): Pick<ViewStyle, 'transform'> | null =>
  isRTL() ? { transform: [{ scaleX: -1 }] } : null;

/** Factor for horizontal offsets: -1 when the interface runs right to left. */
export const rtlSign = (): 1 | -1 => (isRTL() ? -1 : 1);

export const uiDirection = (): { direction: 'rtl' | 'ltr' } => ({ direction: isRTL() ? 'rtl' : 'ltr' });

/** Keeps numbers, amounts and other left-to-right values in order within right-to-left text. */
export const ltrIsolate = (text: string): string => (isRTL() ? `\u2066${text}\u2069` : text);
