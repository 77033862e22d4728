import { localeFromIntl } from './fromIntl';

export type { DeviceLanguage, DeviceLocale } from './types';

export const locale = localeFromIntl(() => ['en-US']);

/** Only browsers ask for it. */
export const setPageLanguage = (_language: string): void => undefined;
