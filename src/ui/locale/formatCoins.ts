/** Formats an amount of coins in the user's language. */
export function formatCoins(amount: number, locale: string): string {
  try {
    return new Intl.NumberFormat(locale).format(amount);
  } catch {
    return String(amount);
  }
}
