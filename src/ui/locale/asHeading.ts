import type { Language } from './language/languages';

/** Many languages write months and weekdays small, but not where a line begins with them. */
export const asHeading = (date: string, language: Language): string =>
  date.charAt(0).toLocaleUpperCase(language) + date.slice(1);
