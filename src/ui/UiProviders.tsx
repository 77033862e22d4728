import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { uiDirection } from './locale/direction';
import type { Language } from './locale/language/languages';
import { SettingsProvider, useSettings, type StartScreen } from './locale/SettingsContext';
import { ThemeProvider, useTheme, type ColorTheme } from './theme/ThemeContext';
import { usePlatformAppearance } from './theme/usePlatformAppearance';

const NO_INSETS = { top: 0, right: 0, bottom: 0, left: 0 };
const NO_FRAME = { x: 0, y: 0, width: 0, height: 0 };

/** Providers that every screen needs. The language must have been loaded. */
export function UiProviders(props: {
  colorTheme?: ColorTheme;
  locale?: Language;
  startScreen?: StartScreen;
  children: ReactNode;
}) {
  return (
    <GestureHandlerRootView style={styles.fill}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics ?? { insets: NO_INSETS, frame: NO_FRAME }}>
        <ThemeProvider initial={props.colorTheme}>
          <SettingsProvider locale={props.locale} startScreen={props.startScreen}>
            <Page>{props.children}</Page>
          </SettingsProvider>
        </ThemeProvider>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

function Page({ children }: { children: ReactNode }) {
  const { colorTheme } = useTheme();
  const { locale } = useSettings().i18n;
  usePlatformAppearance({ locale, colorTheme });
  // `dir` exists in browsers only; phones take the direction from the system.
  const browserOnly = { dir: uiDirection().direction };
  return (
    <View style={styles.fill} {...browserOnly}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
