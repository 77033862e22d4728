import { createStore } from '@/app/runtime/store';
import { useStore } from '@/app/runtime/useStore';
import { seasonSettings } from '../seasonSettings';

/** Seasons by their keys, read once and then held. Null until they have been read. */
function createMarks({
  get,
  add,
  clear,
}: {
  get: () => Promise<readonly string[]>;
  add: (key: string) => Promise<unknown>;
  clear: () => Promise<unknown>;
}) {
  const held = createStore<ReadonlySet<string> | null>(null);
  let reading: Promise<ReadonlySet<string>> | undefined;
  const load = (): Promise<ReadonlySet<string>> =>
    (reading ??= get()
      .catch(() => [])
      .then((stored) => {
        // What was marked meanwhile stays.
        const all = new Set([...stored, ...(held.get() ?? [])]);
        held.set(all);
        return all;
      }));
  return {
    held,
    load,
    mark: async (key: string) => {
      const known = await load();
      if (held.get()?.has(key)) return;
      held.set(new Set([...(held.get() ?? known), key]));
      add(key).catch(() => undefined);
    },
    forget: async () => {
      held.set(new Set());
      reading = Promise.resolve(new Set<string>());
      await clear();
    },
  };
}

/** Those whose intro has begun. */
export const introsSeen = createMarks({
  get: seasonSettings.getSeasonIntroSeenAsync,
  add: seasonSettings.addSeasonIntroSeenAsync,
  clear: seasonSettings.clearSeasonIntroSeenAsync,
});

const passesOpened = createMarks({
  get: seasonSettings.getPassSeasonOpenedAsync,
  add: seasonSettings.addPassSeasonOpenedAsync,
  clear: seasonSettings.clearPassSeasonOpenedAsync,
});

/** Each season's intro plays once more. */
export const replaySeasonIntros = introsSeen.forget;

export const markPassSeasonOpened = (seasonKey: string): void => void passesOpened.mark(seasonKey);
export const forgetPassSeasonsOpened = passesOpened.forget;

/** Whether the user has been there; null until that is known. */
export function usePassSeasonOpened(seasonKey: string | null): boolean | null {
  const opened = useStore(passesOpened.held);
  if (opened === null) void passesOpened.load();
  return seasonKey === null || opened === null ? null : opened.has(seasonKey);
}
