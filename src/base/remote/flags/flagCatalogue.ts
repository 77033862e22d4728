export type FlagSpec = {
  default: boolean;
  /** "on": the flag is always on in developer builds; "console": they use the remote value, too. */
  dev: 'on' | 'console';
  /** Whether the value can change while the app is running. Otherwise it stays the same until the next launch. */
  live: boolean;
  /** A flag that must be on for this one to be on. */
  requires?: string;
  /** The value until the remote configuration has been fetched in this launch. */
  beforeResolved?: false | 'default';
};

type FlagCatalogue = Record<string, FlagSpec>;

/**
 * Feature flags that testers can override on their own device. A flag's name is also its remote key. Numbers, texts and
 * all other switches are in `remoteSettings`.
 */
export const FLAG_AREAS = {
  aboutMe: {
    about_me_enabled: { default: false, dev: 'on', live: false },
    about_me_themes_enabled: { default: false, dev: 'on', live: true, requires: 'about_me_enabled' },
  },
  editor: {
    add_menu_in_editor_android_enabled: { default: true, dev: 'console', live: true },
  },
  stickers: {
    sticker_season_enabled: { default: false, dev: 'on', live: false, beforeResolved: false },
  },
  streak: {
    streak_firewood_enabled: { default: false, dev: 'on', live: false },
  },
  web: {
    web_enabled: { default: true, dev: 'console', live: true },
    web_app_links_enabled: { default: false, dev: 'console', live: true },
  },
} satisfies Record<string, FlagCatalogue>;

export const FLAGS = {
  ...FLAG_AREAS.aboutMe,
  ...FLAG_AREAS.editor,
  ...FLAG_AREAS.stickers,
  ...FLAG_AREAS.streak,
  ...FLAG_AREAS.web,
} satisfies FlagCatalogue;

export const flagDefaults = (): Record<string, boolean> =>
  Object.fromEntries(Object.entries(FLAGS).map(([name, spec]) => [name, spec.default]));

export const liveFlagKeys = (): string[] =>
  Object.entries(FLAGS).flatMap(([name, { live }]) => (live ? [name] : []));

export const flagOverrideStorageKey = (name: string) => `@FLAG_OVERRIDE:${name}`;
