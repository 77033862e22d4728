type DeviceLanguage = {
  /** Such as "zh-Hant-TW". */
  languageTag: string;
  languageCode: string | null;
  languageScriptCode: string | null;
  regionCode: string | null;
};

/** Null is what the device doesn't tell. */
export type DeviceLocale = {
  /** The preferred one first. */
  languages: () => DeviceLanguage[];
  uses24HourClock: () => boolean | null;
  /** From 1 for Sunday to 7 for Saturday. */
  firstWeekday: () => number | null;
  /** Such as "Europe/Berlin". */
  timeZone: () => string | null;
};
