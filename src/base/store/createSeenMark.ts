import { createDeviceChoice, type DeviceChoice } from './createDeviceChoice';

/** Whether the user has seen something on this device. Older versions kept “true” under the former key. */
export const createSeenMark = (key: string, tag: string, formerKey?: string): DeviceChoice<boolean> =>
  createDeviceChoice({
    key,
    formerKey,
    parse: (stored) => stored === '1' || stored === 'true',
    write: (isSeen) => (isSeen ? '1' : ''),
    fallback: false,
    tag,
  });
