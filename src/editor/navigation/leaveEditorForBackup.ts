type Navigation = { popTo: (route: 'DrawerRoute', target: { screen: string; params: object }) => void };

const BACKUP = { screen: 'SettingsScreen', params: { screen: 'BackupScreen' } };

/** Where the settings stand inside the room's tab, the way leads through it. */
export const leaveEditorForBackup = (navigation: Navigation, viaHome: boolean) =>
  navigation.popTo('DrawerRoute', {
    screen: 'MainTabs',
    params: viaHome ? { screen: 'Home', params: BACKUP } : BACKUP,
  });
