import { dayKey } from '@/app/runtime/days/dayKey';

/** Care goes by the device's own clock. */
export const careNow = (): number => Date.now();
export const careDate = (): Date => new Date(careNow());
export const careToday = (): string => dayKey(careNow());
