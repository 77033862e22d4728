import { localeFromIntl } from './fromIntl';

export const locale = localeFromIntl(() => ['en-US']);
