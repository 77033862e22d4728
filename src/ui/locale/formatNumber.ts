const formatters = new Map<string, Intl.NumberFormat>();

/** Writes an amount as the user's language does: “1,234”. Years and codes aren't amounts. */
export function formatNumber(amount: number, locale: string): string {
  try {
    const formatter = formatters.get(locale) ?? new Intl.NumberFormat(locale);
    formatters.set(locale, formatter);
    return formatter.format(amount);
  } catch {
    return String(amount);
  }
}
