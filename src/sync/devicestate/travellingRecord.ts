export type ChangeTimes = {
  /** When the two values were changed, in milliseconds; 0 when that isn't known. */
  localAt: number;
  incomingAt: number;
  /** What both have grown out of, in its canonical form, if that is known. */
  before?: unknown;
};

/** Through it the sync reads a record and writes it, without knowing where its owner keeps it. */
export type DeviceStateDoor = {
  read: () => unknown;
  /** The owner cleans what the updater gives for its current value, shows and stores it. The updater may run twice. */
  write: (update: (current: unknown) => unknown) => Promise<unknown>;
};

export type DeviceStateRule = {
  /** The same for values that mean the same. */
  canonical: (value: unknown) => unknown;
  /** Holds nothing: any incoming value takes its place. */
  isEmpty: (value: unknown) => boolean;
  /** What a new install holds: before the first sync it counts as empty. */
  isDefault: (value: unknown) => boolean;
  /** The record that brings it along at present. It is named when this one is sent, and others leave it alone then. */
  partOf?: () => string | null;
  /** The key under which its owner keeps it: what was damaged there comes back from the other devices. */
  storedUnder?: string;
  /** What was synced once is never lost again. */
  growOnly: boolean;
  merge: (local: unknown, incoming: unknown, times: ChangeTimes) => unknown;
  /** For an owner that is there from the start; a screen's provider registers its door once it has loaded. */
  door?: DeviceStateDoor;
};

type Options<T> = Partial<Pick<DeviceStateRule, 'growOnly' | 'door' | 'partOf' | 'storedUnder'>> & {
  clean: (value: unknown) => T;
  /** Sorts what has no order. */
  canonical?: (value: T) => unknown;
  isEmpty: (value: T) => boolean;
  isDefault?: (value: T) => boolean;
  merge: (local: T, incoming: T, times: ChangeTimes) => T;
};

/** How one record travels between the devices of a user; all it is given is cleaned first. */
export const travellingRecord = <T>(options: Options<T>): DeviceStateRule => {
  const {
    clean,
    canonical = (value) => value,
    isEmpty,
    isDefault,
    merge,
    growOnly = false,
    ...rest
  } = options;
  return {
    ...rest,
    canonical: (value) => canonical(clean(value)),
    isEmpty: (value) => isEmpty(clean(value)),
    isDefault: (value) => isDefault?.(clean(value)) ?? false,
    growOnly,
    merge: (local, incoming, times) => merge(clean(local), clean(incoming), times),
  };
};
