import { createStore } from '@/app/runtime/store';

/** By how many days testers have moved the seasons' clock; forgotten when the app ends. */
export const passDayOffset = createStore(0);

/** What counts as now for everything about a season. */
export function passNow(): Date {
  const now = new Date();
  const offset = passDayOffset.get();
  if (offset !== 0) now.setDate(now.getDate() + offset);
  return now;
}
