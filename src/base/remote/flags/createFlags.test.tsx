import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { keyValue } from '@/platform/keyValue';
import { createFlags, memoryFlagSource } from './createFlags';
import { type FlagSpec, flagOverrideStorageKey } from './flagCatalogue';

const plain: FlagSpec = { default: false, dev: 'console', live: false };
const CATALOGUE = {
  plain,
  keen: { ...plain, dev: 'on' },
  child: { ...plain, requires: 'plain' },
  late: { ...plain, default: true, beforeResolved: false },
  steady: { ...plain, default: true, beforeResolved: 'default' },
} satisfies Record<string, FlagSpec>;

const create = (overridesAllowed: boolean, isDev = false) =>
  createFlags(CATALOGUE, { isDev: () => isDev, overridesAllowed: () => overridesAllowed });

beforeEach(() => localStorage.clear());

it('explains each value by the first rule that applies', async () => {
  const flags = create(true, true);
  const why = (name: string) => {
    const { value, why: reason } = flags.explainFlag(name);
    return `${reason}: ${value}`;
  };
  expect(['plain', 'keen', 'child', 'late', 'steady', 'unknown'].map(why)).toEqual([
    'default: false',
    'dev default: true',
    'requires: false',
    'before resolved: false',
    'before resolved: true',
    'default: false',
  ]);

  flags.setOverride('child', 'on');
  expect(why('child')).toBe('requires: false');
  flags.setOverride('plain', 'on');
  expect([why('plain'), why('child'), flags.overrideCount()]).toEqual([
    'override: true',
    'override: true',
    2,
  ]);

  flags.feed.installSource(memoryFlagSource({ late: true, steady: false }));
  expect([why('late'), flags.consoleValue('steady')]).toEqual(['before resolved: false', null]);
  const resolved = flags.whenResolved();
  flags.feed.setResolved(true);
  await resolved;
  expect([why('late'), why('steady'), flags.consoleValue('steady')]).toEqual([
    'console: true',
    'console: false',
    false,
  ]);

  flags.feed.installSource({
    devDefaults: true,
    read() {
      throw new Error('broken');
    },
  });
  expect(why('late')).toBe('default: true');
});

it('loads stored overrides without undoing one that was set in the meantime', async () => {
  await keyValue.setMany({
    [flagOverrideStorageKey('plain')]: 'on',
    [flagOverrideStorageKey('keen')]: 'on',
    [flagOverrideStorageKey('late')]: 'yes',
  });
  const flags = create(true);
  const loading = flags.hydrateOverrides();
  flags.setOverride('keen', 'off');
  await loading;
  expect(['plain', 'keen', 'late'].map(flags.getOverride)).toEqual(['on', 'off', null]);
  flags.cycleOverride('keen');
  expect([flags.getOverride('keen'), await keyValue.get(flagOverrideStorageKey('keen'))]).toEqual([
    null,
    null,
  ]);

  const shipped = create(false);
  await shipped.hydrateOverrides();
  shipped.cycleOverride('plain');
  shipped.resetOverrides();
  expect([shipped.overrideCount(), shipped.readFlag('plain')]).toEqual([0, false]);
  expect(await keyValue.get(flagOverrideStorageKey('plain'))).toBe('on');
});

it('keeps the first loaded value in `useLatchedFlag`, but updates `useFlag` with every change', () => {
  const flags = create(false);
  const { result } = renderHook(() => ({
    latched: flags.useLatchedFlag('plain'),
    live: flags.useFlag('plain'),
    why: flags.useFlagExplanation('plain').why,
  }));
  const seen = [result.current];
  for (const change of [
    () => flags.feed.installSource(memoryFlagSource({ plain: true })),
    () => flags.feed.setReady(true),
    () => flags.feed.installSource(memoryFlagSource({ plain: false })),
  ]) {
    act(change);
    seen.push(result.current);
  }
  expect(seen).toEqual([
    { latched: null, live: false, why: 'default' },
    { latched: null, live: true, why: 'console' },
    { latched: true, live: true, why: 'console' },
    { latched: true, live: false, why: 'console' },
  ]);
});
