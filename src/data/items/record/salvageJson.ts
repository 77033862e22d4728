type JsonObject = Record<string, unknown>;

/** What can be read of a stored JSON object; the fallback for anything else. */
export function salvageJson<T, Fallback>(
  stored: string | null | undefined,
  fallback: Fallback,
  read: (value: JsonObject) => T,
): T | Fallback {
  if (stored == null) return fallback;
  try {
    const value: unknown = JSON.parse(stored);
    return isJsonObject(value) ? read(value) : fallback;
  } catch {
    return fallback;
  }
}

export const isJsonObject = (value: unknown): value is JsonObject =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
