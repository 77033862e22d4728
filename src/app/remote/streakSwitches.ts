import { keyValue } from '@/platform/keyValue';
import { currentRemoteConfig } from './useRemoteConfig';

const KEY = '@STREAK_SWITCHES';

/** Both switches as last fetched, for the widget, which runs without the app's screens. */
export async function readStreakSwitches(): Promise<{ page: boolean; popup: boolean }> {
  const stored = await keyValue.get(KEY).catch(() => null);
  const on = stored?.split(',') ?? [];
  return { page: on.includes('page'), popup: on.includes('popup') };
}

export async function storeStreakSwitches() {
  const { getStreakPageEnabled, getStreakPopupEnabled } = currentRemoteConfig();
  const on = [getStreakPageEnabled() && 'page', getStreakPopupEnabled() && 'popup'].filter(Boolean);
  await keyValue.set(KEY, on.join(',')).catch(() => undefined);
}
