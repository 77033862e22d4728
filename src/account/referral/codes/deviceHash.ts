import { sha256Hex } from '@/app/runtime/sha256Hex';
import { device } from '@/platform/device';

/** Never changes: the server knows devices by their hash. */
const PREFIX = 'nollo-invitation:';

let known: Promise<string | null> | undefined;

/** Stands for the device at the server, which never learns its id. Null where the device tells none. */
export function getDeviceHash(): Promise<string | null> {
  known ??= hashDevice();
  return known;
}

async function hashDevice(): Promise<string | null> {
  const id = await device.id().catch(() => null);
  if (id) return sha256Hex(PREFIX + id);
  known = undefined;
  return null;
}
