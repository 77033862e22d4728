/** An amount as the language writes numbers. */
export function formatCoins(amount: number, locale: string): string {
  try {
    return new Intl.NumberFormat(locale).format(amount);
  } catch {
    return String(amount);
  }
}
