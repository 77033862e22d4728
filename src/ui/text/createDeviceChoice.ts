import { useEffect } from 'react';
import { createStore } from '@/app/runtime/store';
import { useStore } from '@/app/runtime/useStore';
import { writeEnded } from '@/data/store/troubles';
import { inChain } from '@/data/store/inChain';
import { keyValue } from '@/platform/keyValue';

export type DeviceChoiceSnapshot<T> = { loaded: boolean; value: T };

export type DeviceChoice<T> = {
  subscribe: (listener: () => void) => () => void;
  getSnapshot: () => DeviceChoiceSnapshot<T>;
  /** Reads the stored value once; never rejects. */
  load: () => Promise<T>;
  /** Holds from now on. The promise is that of the write, and never rejects. */
  set: (value: T) => Promise<void>;
};

/** One setting that is kept on this device only. */
export function createDeviceChoice<T extends string | boolean>(options: {
  key: string;
  parse: (stored: string | null) => T;
  fallback: T;
  /** Names the setting in warnings. */
  tag: string;
}): DeviceChoice<T> {
  const { key, parse, fallback, tag } = options;
  const store = createStore<DeviceChoiceSnapshot<T>>({ loaded: false, value: fallback });
  let reading: Promise<T> | undefined;
  const inOrder = inChain();

  const read = async () => {
    try {
      const stored = await keyValue.get(key);
      if (!store.get().loaded) store.set({ loaded: true, value: parse(stored) });
      return store.get().value;
    } catch (error) {
      console.warn(`[${tag}] read failed:`, error);
      reading = undefined;
      return store.get().value;
    }
  };

  const write = async (value: T) => {
    try {
      await keyValue.set(key, String(value));
      writeEnded({ isStored: true });
    } catch (error) {
      writeEnded({ isStored: false });
      console.warn(`[${tag}] write failed:`, error);
    }
  };

  return {
    subscribe: store.subscribe,
    getSnapshot: store.get,
    load() {
      if (store.get().loaded) return Promise.resolve(store.get().value);
      reading ??= read();
      return reading;
    },
    set(value) {
      store.set({ loaded: true, value });
      return inOrder(() => write(value));
    },
  };
}

/** The current choice; the stored one is read when the caller mounts. */
export function useDeviceChoice<T>(
  choice: Pick<DeviceChoice<T>, 'subscribe' | 'getSnapshot' | 'load'>,
): DeviceChoiceSnapshot<T> {
  const { subscribe, getSnapshot, load } = choice;
  useEffect(() => void load(), [load]);
  return useStore({ subscribe, get: getSnapshot });
}
