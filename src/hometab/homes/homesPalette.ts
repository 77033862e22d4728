import type { ColorTheme } from '@/ui/theme/ThemeContext';

export type SheetTheme = 'light' | 'dark';
export const sheetThemeOf = (theme: ColorTheme): SheetTheme => (theme === 'dark' ? 'dark' : 'light');

export const SCRIM = { color: '#140C28', opacity: 0.45 };

export const SHEET_COLORS = {
  light: {
    sheet: '#FBFAFF',
    grabber: '#DDD5EE',
    title: '#2D2D2D',
    row: '#2D2D2D',
    danger: '#CB3838',
    note: '#6E6E6E',
    field: '#FFFFFF',
    fieldBorder: '#651DFF',
    placeholder: '#736D82',
    clear: '#BDBDBD',
    save: '#651DFF',
    saveOff: '#C9B8FF',
  },
  dark: {
    sheet: '#1A1A1A',
    grabber: '#4A4458',
    title: '#FFFFFF',
    row: '#FFFFFF',
    danger: '#FF8A9B',
    note: '#B5AFC0',
    field: '#242424',
    fieldBorder: '#A77EFF',
    placeholder: '#9790A6',
    clear: '#6B6478',
    save: '#651DFF',
    saveOff: '#3B2E63',
  },
};
