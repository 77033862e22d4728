import { PARAMS, paramTypes } from './params';

export type EventParams = Record<string, string | number | boolean | null | undefined>;

/** The longest text that the analytics service keeps. */
const LONGEST_TEXT = 100;

export function toWireParams(params: EventParams): Record<string, string | number> {
  const wire: Record<string, string | number> = {};
  for (const [name, value] of Object.entries(params)) {
    if (value === undefined) continue;
    wire[name] =
      typeof value === 'number' && takesNumbers(name) ? value : String(value).slice(0, LONGEST_TEXT);
  }
  return wire;
}

function takesNumbers(name: string) {
  const spec = PARAMS[name];
  return !spec || paramTypes(spec).includes('number');
}
