import { inCapitals } from './inCapitals';
import type { Language } from './language/languages';

/** Capitalizes a date: many languages write months and weekdays in lowercase, but not at the start of a line. */
export const capitalizeDate = (date: string, language: Language): string =>
  inCapitals(date.charAt(0), language) + date.slice(1);
