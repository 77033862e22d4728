import { localeFromIntl } from './fromIntl';

export type { DeviceLanguage, DeviceLocale } from './types';

export const locale = localeFromIntl(() => ['en-US']);
