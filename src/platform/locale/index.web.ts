import { localeFromIntl } from './fromIntl';

export const locale = localeFromIntl(() => navigator.languages);
