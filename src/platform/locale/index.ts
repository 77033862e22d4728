import { getCalendars, getLocales } from 'expo-localization';
import type { DeviceLocale } from './types';

export type { DeviceLocale } from './types';

export const locale: DeviceLocale = {
  languages: getLocales,
  uses24HourClock: () => getCalendars()[0].uses24hourClock,
  firstWeekday: () => getCalendars()[0].firstWeekday,
  timeZone: () => getCalendars()[0].timeZone,
};
