import { dayKey } from '@/base/runtime/days/dayKey';

/** Taking care of the cat always uses the device's clock, never the server's. */
export const careNow = (): number => Date.now();
export const careToday = (): string => dayKey(careNow());
