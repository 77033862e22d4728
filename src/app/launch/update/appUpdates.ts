import { updates, type UpdateType } from '@/platform/updates';

export const AppUpdateType = { FLEXIBLE: 'flexible', IMMEDIATE: 'immediate' } satisfies Record<
  string,
  UpdateType
>;

export const checkForUpdate = () => updates.check();

/** Tells whether the update has started. */
export function startUpdate(forced?: boolean): Promise<boolean> {
  if (forced === undefined) return updates.start();
  return updates.start(forced ? AppUpdateType.IMMEDIATE : AppUpdateType.FLEXIBLE);
}

export async function checkAndStartUpdate(immediate = false): Promise<boolean> {
  const { updateAvailable, immediateAllowed } = await checkForUpdate();
  return updateAvailable && startUpdate(immediate && immediateAllowed ? true : undefined);
}

export const addUpdateListener = (event: string, listener: (detail: unknown) => void) =>
  updates.subscribe(event, listener);
