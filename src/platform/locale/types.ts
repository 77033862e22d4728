type DeviceLanguage = {
  /** Such as "zh-Hant-TW". */
  languageTag: string;
  languageCode: string | null;
  languageScriptCode: string | null;
  /** Where it is spoken like that, which needn't be where the device is. */
  regionCode: string | null;
};

/** Null is what the device doesn't tell. */
export type DeviceLocale = {
  /** The preferred one first. */
  languages: () => DeviceLanguage[];
  /** Where the device is used, such as "US". */
  region: () => string | null;
  uses24HourClock: () => boolean | null;
  /** From 1 for Sunday to 7 for Saturday. */
  firstWeekday: () => number | null;
  /** Such as "Europe/Berlin". */
  timeZone: () => string | null;
};
