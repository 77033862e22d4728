import { createStore } from '@/app/runtime/store';
import { StorageKeys } from '@/data/store/StorageKeys';
import { storedText } from '@/data/store/storedValue';
import { qaOverridesAllowed } from './qaOverridesAllowed';

const stored = storedText(StorageKeys.DEV_JOURNAL_V2_OVERRIDE);

type Override = boolean | null;

/** Testers turn the new page of entries on or off by hand; null leaves it to the remote settings. */
export const journalV2DevOverride = createStore<{ value: Override; isHydrated: boolean }>({
  value: null,
  isHydrated: false,
});

let reading: Promise<void> | null = null;

export function hydrateJournalV2DevOverride(): Promise<void> {
  if (!qaOverridesAllowed() || journalV2DevOverride.get().isHydrated) return Promise.resolve();
  reading ??= read();
  return reading;
}

export function setJournalV2DevOverride(value: Override) {
  if (!qaOverridesAllowed()) return;
  journalV2DevOverride.set({ value, isHydrated: true });
  void stored.set(JSON.stringify(value === null ? null : value ? 'on' : 'off'));
}

export function cycleJournalV2DevOverride() {
  const { value } = journalV2DevOverride.get();
  setJournalV2DevOverride(value === null ? false : value ? null : true);
}

async function read() {
  const text = await stored.get();
  // What was set meanwhile is newer.
  journalV2DevOverride.set((now) => (now.isHydrated ? now : { value: parse(text), isHydrated: true }));
}

function parse(text: string | null): Override {
  if (text === '"on"' || text === 'true') return true;
  return text === '"off"' ? false : null;
}
