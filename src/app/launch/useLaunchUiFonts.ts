import { device } from '@/platform/device';
import { useFonts } from '@/platform/fonts';
import { isRTL } from '@/ui/locale/direction';
import { UI_FONTS } from '@/ui/text/uiFonts';

/** Phones have every font at hand; browsers fetch those of the first screen first. */
const isFirst = (family: string) => family.startsWith(isRTL() ? 'NotoSansArabic_' : 'Montserrat_');

export function useLaunchUiFonts() {
  const isBrowser = device.platform === 'web';
  const first = Object.entries(UI_FONTS).filter(([family]) => !isBrowser || isFirst(family));
  return useFonts(Object.fromEntries(first));
}
