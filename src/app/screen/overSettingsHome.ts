import type { SettingsPage } from '@/settings/settingsRoutes';

/** A page of the settings as others open it: over the settings' first page, to which "back" then leads. */
export const overSettingsHome = (page: SettingsPage) =>
  ({ screen: 'SettingsScreen', params: { screen: page, initial: false } }) as const;
