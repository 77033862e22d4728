import { createContext, useContext, useState, type ReactNode } from 'react';
import { keyValue } from '@/platform/keyValue';
import { StorageKeys } from '@/data/store/StorageKeys';
import { changeLanguage } from './changeLanguage';
import { makeI18nForLocale, type I18n } from './i18n';
import type { Language } from './languages';

/** The tab that opens first: the room or the journals. */
export type StartScreen = 'home' | 'journals';

export type Settings = {
  i18n: I18n;
  /** Rejects when the language can't be loaded or stored; then nothing has changed. */
  changeLocaleSetting: (locale: Language) => Promise<void>;
  startScreen?: StartScreen;
  updateStartScreen: (value: StartScreen) => void;
};

export const SettingsContext = createContext<Settings>({
  i18n: makeI18nForLocale('en'),
  changeLocaleSetting: async () => undefined,
  updateStartScreen: () => undefined,
});

export const useSettings = (): Settings => useContext(SettingsContext);

/** The language must have been loaded. */
export function SettingsProvider(props: {
  locale?: Language;
  startScreen?: StartScreen;
  children: ReactNode;
}) {
  const [locale, setLocale] = useState(props.locale ?? 'en');
  const [startScreen, setStartScreen] = useState(props.startScreen);

  const settings: Settings = {
    i18n: makeI18nForLocale(locale),
    async changeLocaleSetting(next) {
      if (await changeLanguage(next)) setLocale(next);
    },
    startScreen,
    updateStartScreen(value) {
      setStartScreen(value);
      keyValue
        .set(StorageKeys.START_SCREEN, value)
        .catch((error: unknown) => console.warn('[Settings] write failed:', error));
    },
  };
  return <SettingsContext value={settings}>{props.children}</SettingsContext>;
}
