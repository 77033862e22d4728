import type { HeldJsonKey } from '@/data/store/createHeldJsonKey';
import type { DeviceStateDoor } from './travellingRecord';

type Clean<T> = (value: unknown) => T;

/** Of a record that is held in memory. */
export const heldDoor = <T>(held: HeldJsonKey<T>, clean: Clean<T>): DeviceStateDoor => ({
  async read() {
    const value = await held.load();
    // Not an empty one: a backup would lose what it has.
    if (!held.snapshot().loaded) throw new Error('A record can’t be read');
    return value;
  },
  async write(change) {
    await held.update((value) => clean(change(value)));
    // Else the next start would take the older value for a change made here, and send it to all devices.
    if (!held.isStored()) throw new Error('A record from another device is not stored');
  },
});
