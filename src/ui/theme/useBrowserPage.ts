import type { ColorTheme } from './ThemeContext';

/** Phones have nothing around the app. */
export function useBrowserPage(_facts: { locale: string; colorTheme: ColorTheme }): void {}
