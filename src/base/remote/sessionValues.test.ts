import { expect, it } from 'vitest';
import { createRemoteConfig } from './config/createRemoteConfig';
import { readSessionValue, takeSessionSnapshot } from './sessionValues';

it('doesn’t change values until the next launch, except those that may change while the app runs', async () => {
  let served = { pass_enabled: false, web_enabled: false, sync_enabled: false };
  const config = createRemoteConfig(async () => served);
  await config.fetchAndActivate();
  takeSessionSnapshot(config);
  served = { pass_enabled: true, web_enabled: true, sync_enabled: true };
  await config.fetchAndActivate();

  const read = (key: string) => readSessionValue(config, key).asBoolean();
  expect([read('pass_enabled'), read('web_enabled'), read('sync_enabled')]).toEqual([true, true, false]);
  const missing = readSessionValue(config, 'unheard_of');
  expect([missing.asText(), missing.asNumber(), missing.asBoolean(), missing.source]).toEqual([
    '',
    0,
    false,
    'static',
  ]);

  takeSessionSnapshot({
    all() {
      throw new Error('broken');
    },
  });
  expect(read('sync_enabled')).toBe(true);
});
