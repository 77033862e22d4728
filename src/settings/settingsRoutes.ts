/** The settings and their pages, and what they are given. */
export type SettingsRoutes = {
  Settings: undefined;
  SettingsLanguage: undefined;
  SettingsStartScreen: undefined;
  SettingsTextSize: undefined;
  BackupScreen: undefined;
  DevTools: undefined;
  DevPage: { title: string };
};

/** Those that are given nothing. */
export type SettingsPage = Exclude<keyof SettingsRoutes, 'DevPage'>;
