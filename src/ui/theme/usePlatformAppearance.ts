import { useEffect } from 'react';
import { Appearance } from 'react-native';
import type { ColorTheme } from './ThemeContext';

/** Applies the app's theme to the phone's keyboards, alerts and menus. */
export function usePlatformAppearance({ colorTheme }: { locale: string; colorTheme: ColorTheme }): void {
  useEffect(() => Appearance.setColorScheme(colorTheme), [colorTheme]);
}
