import type { Navigation } from '@/app/navigation/routes';
import { overSettingsHome } from '@/app/screen/overSettingsHome';

const BACKUP = overSettingsHome('BackupScreen');

/** Where the settings stand inside the room's tab, the way leads through it. */
export const leaveEditorForBackup = (navigation: Pick<Navigation, 'popTo'>, viaHome: boolean) =>
  navigation.popTo('DrawerRoute', {
    screen: 'MainTabs',
    params: viaHome ? { screen: 'Home', params: { ...BACKUP, initial: false } } : BACKUP,
  });
