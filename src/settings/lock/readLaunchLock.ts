import { lockSwitch } from './lockSwitch';

/** Rejects when the device refuses to tell: an unknown answer never opens the journal. */
export const readLaunchLock = (): Promise<boolean> => lockSwitch.read();
