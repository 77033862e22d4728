import { expect, it } from 'vitest';
import { keyValue } from '@/platform/keyValue';
import { createSeenMark } from './createSeenMark';

it('also reads what an older version stored under another key', async () => {
  const load = () => createSeenMark('sign', 'Sign', 'label').load();
  expect(await load()).toBe(false);
  await keyValue.set('label', 'true');
  expect(await load()).toBe(true);
  await createSeenMark('sign', 'Sign').set(true);
  await keyValue.remove('label');
  expect(await load()).toBe(true);
});
