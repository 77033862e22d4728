export type EventParams = Record<string, string | number | boolean | null | undefined>;

/** The service cuts longer texts by itself, but reports them as errors. */
const LONGEST_TEXT = 100;

export function toWireParams(params: EventParams): Record<string, string | number> {
  const wire: Record<string, string | number> = {};
  for (const [name, value] of Object.entries(params)) {
    if (value === undefined) continue;
    wire[name] = typeof value === 'number' ? value : String(value).slice(0, LONGEST_TEXT);
  }
  return wire;
}
