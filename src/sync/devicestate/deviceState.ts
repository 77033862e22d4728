import { canonicalJson } from '@/data/store/canonicalJson';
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

export const isGrowOnly = (key: DeviceStateKey): boolean => ruleOf(key).growOnly;
