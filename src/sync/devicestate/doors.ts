import type { HeldJsonKey } from '@/data/store/createHeldJsonKey';
import type { DeviceStateDoor } from './travellingRecord';

type Clean<T> = (value: unknown) => T;

/** Of a record that is held in memory. */
export const heldDoor = <T>({ load, update }: HeldJsonKey<T>, clean: Clean<T>): DeviceStateDoor => ({
  read: load,
  write: (change) => update((value) => clean(change(value))),
});
