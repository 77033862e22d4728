import type { DeviceLocale } from './types';

/** The device's facts as the JavaScript engine knows them. */
export function localeFromIntl(languageTags: () => readonly string[]): DeviceLocale {
  const mainTag = () => languageTags()[0] ?? 'en';
  return {
    languages: () =>
      languageTags().map((languageTag) => {
        const { language, script, region } = new Intl.Locale(languageTag);
        return {
          languageTag,
          languageCode: language,
          languageScriptCode: script ?? null,
          regionCode: region ?? null,
        };
      }),
    uses24HourClock() {
      const { hourCycle } = new Intl.DateTimeFormat(mainTag(), { hour: 'numeric' }).resolvedOptions();
      return hourCycle ? hourCycle.startsWith('h2') : null;
    },
    firstWeekday() {
      // Here Sunday is the seventh day.
      const firstDay = new Intl.Locale(mainTag()).getWeekInfo?.().firstDay;
      return firstDay ? (firstDay % 7) + 1 : null;
    },
    timeZone: () => new Intl.DateTimeFormat().resolvedOptions().timeZone,
  };
}
