import { AppColors } from '@/ui/theme/AppColors';
import type { ColorTheme } from '@/ui/theme/ThemeContext';

export type JarSheetPalette = Readonly<
  Record<
    'tile' | 'tileLine' | 'tileShadow' | 'tileName' | 'ring' | 'classicRing' | 'badgeRim' | 'badgeShadow',
    string
  >
>;

export const jarSheetPalette = (theme: ColorTheme): JarSheetPalette => ({
  tile: AppColors.card[theme],
  tileLine: theme === 'dark' ? AppColors.line.dark : AppColors.transparent,
  tileShadow: theme === 'dark' ? 'none' : '0px 3px 8px 0px rgba(69,38,97,0.06)',
  tileName: AppColors.text[theme],
  ring: AppColors.accentText[theme],
  classicRing: AppColors.lavenderLine[theme],
  badgeRim: AppColors.card[theme],
  badgeShadow: '0px 1px 3px 0px rgba(69,38,97,0.2)',
});
