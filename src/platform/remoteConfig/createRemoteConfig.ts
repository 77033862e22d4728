import type { KeyValue } from '../keyValue/types';
import type { RemoteConfig, RemoteValue } from './types';

type Texts = Record<string, string>;

const STORED_UNDER = 'remoteConfig';

/** `load` gives the settings as one JSON object. */
export function createRemoteConfig(load: () => Promise<unknown>, storage: KeyValue): RemoteConfig {
  let defaults: Texts = {};
  let remote: Texts = {};
  let hasFetched = false;

  const value = (key: string): RemoteValue => {
    if (Object.hasOwn(remote, key)) return valueOf(remote[key], 'remote');
    if (Object.hasOwn(defaults, key)) return valueOf(defaults[key], 'default');
    return valueOf('', 'static');
  };

  async function readEarlier(): Promise<Texts> {
    try {
      return textsOf(JSON.parse((await storage.get(STORED_UNDER)) ?? '{}'));
    } catch {
      return {};
    }
  }

  return {
    async setDefaults(next) {
      defaults = textsOf(next);
      const earlier = await readEarlier();
      if (!hasFetched) remote = earlier;
    },
    async fetchAndActivate() {
      remote = textsOf(await load());
      hasFetched = true;
      await storage.set(STORED_UNDER, JSON.stringify(remote)).catch(() => undefined);
    },
    value,
    all: () => Object.fromEntries(Object.keys({ ...defaults, ...remote }).map((key) => [key, value(key)])),
  };
}

function textsOf(settings: unknown): Texts {
  if (typeof settings !== 'object' || settings === null || Array.isArray(settings))
    throw new Error('The remote configuration is no JSON object');
  return Object.fromEntries(
    Object.entries(settings).map(([key, setting]) => [
      key,
      typeof setting === 'string' ? setting : JSON.stringify(setting),
    ]),
  );
}

function valueOf(text = '', source: RemoteValue['source']): RemoteValue {
  return {
    asText: () => text,
    asNumber: () => Number(text) || 0,
    asBoolean: () => /^(true|1|yes|on)$/i.test(text),
    source,
  };
}
