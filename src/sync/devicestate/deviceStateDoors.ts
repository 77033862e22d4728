import type { DeviceStateKey } from './deviceStateRules';
import type { DeviceStateDoor } from './travellingRecord';

type Doors = Partial<Record<DeviceStateKey, DeviceStateDoor>>;

const doors = new Map<string, DeviceStateDoor>();

/** For owners that load first. Gives the function that ends it, which leaves a newer door alone. */
export function registerDeviceStateDoors(opened: Doors): () => void {
  const entries = Object.entries(opened);
  for (const [key, door] of entries) doors.set(key, door);
  return () => {
    for (const [key, door] of entries) if (doors.get(key) === door) doors.delete(key);
  };
}

export const registeredDoor = (key: DeviceStateKey): DeviceStateDoor | undefined => doors.get(key);
