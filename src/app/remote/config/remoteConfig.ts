import { isRecord } from '@/data/store/json';
import { askServer } from '../askServer';
import { createRemoteConfig } from './createRemoteConfig';

export const remoteConfig = createRemoteConfig(async () => {
  const answer = await askServer('/remote-config.json', {
    withoutCredentials: true,
    read: (body) => (isRecord(body) ? body : null),
  });
  if (answer.status === 'ok') return answer.value;
  throw new Error(`The remote configuration is ${answer.status}`);
});
