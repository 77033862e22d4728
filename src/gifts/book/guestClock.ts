import { dayKey } from '@/app/runtime/days/dayKey';

let override: string | null = null;

/** The day by which guests are here, past or still to come. */
export const giftToday = (): string => override ?? dayKey(Date.now());

/** For testers, until the app starts again. Null goes back to the real day. */
export const setGiftTodayOverride = (day: string | null): void => {
  override = day;
};
