import { parseJson } from '@/data/store/json';
import { StorageKeys } from '@/data/store/StorageKeys';
import { storedJson } from '@/data/store/storedValue';
import { mediaStorage } from '@/data/media/mediaStorage';
import { type DeviceStateDoor, travellingRecord } from './travellingRecord';

type Place = { read: () => Promise<unknown>; set: (value: unknown) => Promise<boolean> };

const kept = ({ read, set }: Place) => {
  const door: DeviceStateDoor = {
    read,
    async write(update) {
      if (!(await set(update(await read())))) throw new Error('A record from another device is not stored');
    },
  };
  return travellingRecord<unknown>({
    clean: (value) => value ?? null,
    isEmpty: (value) => value === null,
    merge: (local, incoming, { localAt, incomingAt }) => (localAt > incomingAt ? local : incoming),
    door,
  });
};

const keptUnder = (key: string) => kept(storedJson(key, (stored) => stored ?? null));

/** Too much for a key. */
const keptInFile = (name: string) => {
  const file = { area: 'appData', name } as const;
  return kept({
    read: async () => parseJson((await mediaStorage.readText(file)) ?? '') ?? null,
    async set(value) {
      await mediaStorage.put(file.area, name, { text: JSON.stringify(value) });
      return true;
    },
  });
};

/**
 * Records whose owners don't stand yet. Newer versions of the app send them already; they wait as they came, where
 * their owner will look for them.
 */
export const KEPT_AS_THEY_CAME = {
  aboutMe: keptUnder(StorageKeys.ABOUT_ME),
  wikiStore: keptInFile('wiki-store.json'),
};
