import type { HeldJsonKey } from '@/data/store/createHeldJsonKey';
import type { StoredValue } from '@/data/store/storedValue';
import type { DeviceStateDoor } from './travellingRecord';

type Clean<T> = (value: unknown) => T;

/** Of a record that is read from the device each time. */
export const storedDoor = <T>({ read, set }: StoredValue<T, unknown>, clean: Clean<T>): DeviceStateDoor => ({
  read,
  async write(update) {
    // The sync would take the record for delivered.
    if (!(await set(clean(update(await read()))))) throw new Error('A record that travels is not stored');
  },
});

/** Of a record that is held in memory. */
export const heldDoor = <T>({ load, update }: HeldJsonKey<T>, clean: Clean<T>): DeviceStateDoor => ({
  read: load,
  write: (change) => update((value) => clean(change(value))),
});
