/** The settings and their pages, and what they are given. */
export type SettingsRoutes = {
  Settings: undefined;
  SettingsLanguage: undefined;
  SettingsStartScreen: undefined;
  SettingsTextSize: undefined;
  BackupScreen: undefined;
};
