const COLOR = /^(?:#[0-9a-f]{3,8}|[a-z]+|(?:rgb|hsl)a?\([\d\s.,%/]+\))$/i;

/** Returns a stored color, or the fallback for anything that CSS could interpret as more than a color. */
export const safeColor = (color: string | null | undefined, fallback: string): string =>
  color && COLOR.test(color.trim()) ? color.trim() : fallback;
