import { PARAMS, paramTypes } from './params';

export type EventParams = Record<string, string | number | boolean | null | undefined>;

/** The longest text that the analytics service keeps. */
const MAX_TEXT_LENGTH = 100;

/** Converts event parameters to the types and lengths that the analytics service accepts. */
export function toWireParams(params: EventParams): Record<string, string | number> {
  const wire: Record<string, string | number> = {};
  for (const [name, value] of Object.entries(params)) {
    if (value === undefined) continue;
    wire[name] =
      typeof value === 'number' && allowsNumbers(name) ? value : String(value).slice(0, MAX_TEXT_LENGTH);
  }
  return wire;
}

function allowsNumbers(name: string) {
  const spec = PARAMS[name];
  return !spec || paramTypes(spec).includes('number');
}
