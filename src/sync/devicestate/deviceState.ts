import { canonicalJson } from '@/data/store/canonicalJson';
import { parseJson } from '@/data/store/json';
import { readText } from '@/data/store/keptTexts';
import { timesUnreadable } from '@/data/store/unreadable';
import { registeredDoor } from './deviceStateDoors';
import { DEVICE_STATE_RULES, type DeviceStateKey } from './deviceStateRules';
import type { ChangeTimes, DeviceStateDoor, DeviceStateRule } from './travellingRecord';

const ruleOf = (key: DeviceStateKey): DeviceStateRule => DEVICE_STATE_RULES[key];

export const isDeviceStateKey = (key: string): key is DeviceStateKey =>
  Object.hasOwn(DEVICE_STATE_RULES, key);

export const DEVICE_STATE_KEYS = Object.keys(DEVICE_STATE_RULES).filter(isDeviceStateKey);

/** Null while the owner hasn't loaded yet. */
export const deviceStateDoor = (key: DeviceStateKey): DeviceStateDoor | null =>
  registeredDoor(key) ?? ruleOf(key).door ?? null;

/** The same text for values that their owner treats as equal. */
export const deviceStateFingerprint = (key: DeviceStateKey, value: unknown): string =>
  canonicalJson(ruleOf(key).canonical(value));

export const mergeDeviceState = (
  key: DeviceStateKey,
  local: unknown,
  incoming: unknown,
  times: ChangeTimes,
): unknown => ruleOf(key).merge(local, incoming, times);

/** Holds nothing, or what every new install holds: any other device knows better. */
export const isUntouched = (key: DeviceStateKey, value: unknown): boolean =>
  ruleOf(key).isEmpty(value) || ruleOf(key).isDefault(value);

export const isEmptyState = (key: DeviceStateKey, value: unknown): boolean => ruleOf(key).isEmpty(value);

const EMPTIED = ['[]', '{}'];

export async function isStoredHere(key: DeviceStateKey, value: unknown): Promise<boolean> {
  const { storedUnder } = ruleOf(key);
  if (storedUnder === undefined) return true;
  const stored = parseJson((await readText(storedUnder)) ?? '');
  return deviceStateFingerprint(key, stored) === deviceStateFingerprint(key, value);
}

/** What has gone missing only seems empty. */
export async function isEmptiedByUser(key: DeviceStateKey): Promise<boolean> {
  const { storedUnder } = ruleOf(key);
  return storedUnder !== undefined && EMPTIED.includes((await readText(storedUnder)) ?? '');
}

export function recordThatBrings(key: DeviceStateKey): DeviceStateKey | null {
  const other = ruleOf(key).partOf?.() ?? null;
  return other !== null && isDeviceStateKey(other) ? other : null;
}

/** How often the stored value was damaged, up to now. */
export async function deviceStateDamage(key: DeviceStateKey): Promise<number> {
  const { storedUnder } = ruleOf(key);
  if (storedUnder === undefined || recordThatBrings(key)) return 0;
  // Reading it is what finds out.
  await deviceStateDoor(key)?.read();
  return timesUnreadable(storedUnder);
}

export const isGrowOnly = (key: DeviceStateKey): boolean => ruleOf(key).growOnly;
