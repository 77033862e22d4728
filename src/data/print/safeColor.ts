const COLOR = /^(?:#[0-9a-f]{3,8}|[a-z]+|(?:rgb|hsl)a?\([\d\s.,%/]+\))$/i;

/** A colour as it was stored, or the fallback for anything that CSS could read as more than that. */
export const safeColor = (color: string | null | undefined, fallback: string): string =>
  color && COLOR.test(color.trim()) ? color.trim() : fallback;
