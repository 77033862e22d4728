import { beforeEach, expect, it, vi } from 'vitest';
import { createHeldJsonKey } from '@/data/store/createHeldJsonKey';
import { StorageKeys } from '@/data/store/StorageKeys';
import { keyValue } from '@/platform/keyValue';
import { subscribeSyncedWrites, syncedWriteHappened } from '@/data/store/syncedWriteHappened';
import { chosenId } from './chosenId';
import { deviceStateDoor, deviceStateFingerprint, mergeDeviceState } from './deviceState';
import { registerDeviceStateDoors } from './deviceStateDoors';
import { heldDoor } from './doors';
import { deviceStateWrittenAt, noteDeviceStateWritten } from './deviceStateWrittenAt';

const TIMES = { localAt: 0, incomingAt: 0 };

beforeEach(async () => {
  vi.restoreAllMocks();
  await keyValue.removeMany(await keyValue.keys());
});

it('carries a record into another device and back, and tells the sync of it', async () => {
  const told = vi.fn();
  const stop = subscribeSyncedWrites(told);
  const door = deviceStateDoor('nolloMail');
  await door?.write(() => ({ read: ['a', 7], deleted: [] }));
  const incoming = { read: ['b'], deleted: ['a'] };
  await door?.write((current) => mergeDeviceState('nolloMail', current, incoming, TIMES));
  expect(await door?.read()).toEqual({ read: ['a', 'b'], deleted: ['a'] });
  expect(told).toHaveBeenCalledTimes(2);
  expect(deviceStateFingerprint('nolloMail', { read: ['b', 'a'] })).toBe(
    deviceStateFingerprint('nolloMail', { read: ['a', 'b'], deleted: [] }),
  );

  // Else the sync would take the record for delivered.
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(keyValue, 'set').mockRejectedValue(new Error('full'));
  await expect(door?.write(() => incoming)).rejects.toThrow('not stored');
  stop();
});

it('writes to a record that is held in memory', async () => {
  const clean = (value: unknown) => Number(value) || 0;
  const held = createHeldJsonKey({ key: 'fed', empty: 0, sanitize: clean, name: 'Fed' });
  const door = heldDoor(held, clean);
  await door.write((current) => `${Number(current) + 3}`);
  expect([held.snapshot().value, await door.read()]).toEqual([3, 3]);

  vi.spyOn(console, 'warn').mockReturnValue();
  const refused = vi.spyOn(keyValue, 'set').mockRejectedValue(new Error('full'));
  const bringSeven = () => door.write(() => 7);
  await expect(bringSeven()).rejects.toThrow('not stored');
  await expect(bringSeven()).rejects.toThrow('not stored');
  refused.mockRestore();
  await bringSeven();
  expect(await keyValue.get('fed')).toBe('7');

  const unread = createHeldJsonKey({ key: 'fed', empty: 0, sanitize: clean, name: 'Fed' });
  vi.spyOn(keyValue, 'get').mockRejectedValueOnce(new Error('busy'));
  await expect(heldDoor(unread, clean).read()).rejects.toThrow('can’t be read');
});

it('uses the newest door, and the one of the start when that is closed', () => {
  const fromStart = deviceStateDoor('nolloMail');
  const door = () => ({ read: () => null, write: async () => undefined });
  const [first, second] = [door(), door()];
  const closeFirst = registerDeviceStateDoors({ nolloMail: first });
  const closeSecond = registerDeviceStateDoors({ nolloMail: second });
  closeFirst();
  expect(deviceStateDoor('nolloMail')).toBe(second);
  closeSecond();
  expect(deviceStateDoor('nolloMail')).toBe(fromStart);
});

it.each([
  ['', 'red', 0, 0, 'red'],
  ['red', '', 0, 9, 'red'],
  [null, null, 0, 0, null],
  ['red', 'blue', 1, 2, 'blue'],
  ['red', 'blue', 2, 2, 'red'],
  ['blue', 'red', 2, 2, 'red'],
])('lets the later choice hold: %s, %s', (local, incoming, localAt, incomingAt, chosen) => {
  expect(chosenId().merge(local, incoming, { localAt, incomingAt })).toBe(chosen);
});

it('remembers when the user chose', async () => {
  await noteDeviceStateWritten('nolloMail', 1_700_000_000_000);
  expect(await deviceStateWrittenAt('nolloMail')).toBe(1_700_000_000_000);
  await keyValue.set(`${StorageKeys.SYNC_DEVICE_STATE_PREFIX}written:nolloMail`, 'letters');
  expect(await deviceStateWrittenAt('nolloMail')).toBeNull();
});

it('goes on telling when one listener fails', () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const failing = vi.fn(() => {
    throw new Error('no');
  });
  const told = vi.fn();
  const stops = [failing, told].map(subscribeSyncedWrites);
  syncedWriteHappened();
  expect([failing, told].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
  for (const stop of stops) stop();
});
