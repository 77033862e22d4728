import { localeFromIntl } from './fromIntl';

export type { DeviceLanguage, DeviceLocale } from './types';

export const locale = localeFromIntl(() => navigator.languages);

/** For the voice of a screen reader, the shapes of Chinese and Japanese letters, and offers to translate. */
export const setPageLanguage = (language: string): void => {
  document.documentElement.lang = language;
};
