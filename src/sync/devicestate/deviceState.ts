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

// TODO: the room's ledger also tells what its merge has refunded, as soon as the room merges ledgers.
export const mergeDeviceState = (
  key: DeviceStateKey,
  local: unknown,
  incoming: unknown,
  times: ChangeTimes,
): { value: unknown } => ({ value: ruleOf(key).merge(local, incoming, times) });
