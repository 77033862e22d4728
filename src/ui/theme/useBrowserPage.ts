import { useEffect } from 'react';
import { Appearance } from 'react-native';
import type { ColorTheme } from './ThemeContext';

/** Phones have no page around the app, but keyboards, alerts and menus of their own, which wear its theme. */
export function useBrowserPage({ colorTheme }: { locale: string; colorTheme: ColorTheme }): void {
  useEffect(() => Appearance.setColorScheme(colorTheme), [colorTheme]);
}
